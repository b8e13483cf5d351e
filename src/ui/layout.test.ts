import type { HostInfo } from '@/platform/device.types';

function layoutOn(facts: Partial<HostInfo>) {
  let layout = {};
  jest.isolateModules(() => {
    Object.assign(require('@/platform/device').device, facts);
    layout = require('./layout');
  });
  return layout;
}

test.each([
  ['with a notch keeps its edges free', true, 24, 55 + 34],
  ['without a notch uses its edges', false, 0, 55],
])('a phone %s', (_case, isNotched, paddingX, tabbarHeightContain) => {
  const landscape = { leftInset: 44, rightInset: 44, bottomInset: 21 };
  expect(layoutOn({ isNotched })).toMatchObject({ paddingX, tabbarHeightContain, safeArea: { landscape } });
});

test.each([
  ['a notch', 47, { marginTopStatusBar: 32, topBarHeight: 44 }],
  // The island ends 48 points below the top, and the icons of a header start 10 points below the header's top edge.
  ['an island', 59, { marginTopStatusBar: 47, topBarHeight: 59 }],
])('on iPhones, headers and banners start below %s', (_case, statusBarHeight, places) => {
  expect(layoutOn({ os: 'ios', isNotched: true, statusBarHeight })).toMatchObject(places);
});
