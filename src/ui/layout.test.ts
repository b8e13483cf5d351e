import type { HostInfo } from '@/platform/device.types';

function layoutOn(hostInfo: Partial<HostInfo>) {
  let layout = {};
  jest.isolateModules(() => {
    Object.assign(require('@/platform/device').device, hostInfo);
    layout = require('./layout');
  });
  return layout;
}

test.each([
  ['with a notch leaves room above the headers and below the tab bar', true, 24, 55 + 34],
  ['without a notch leaves no extra room', false, 0, 55],
])('a phone %s', (_case, isNotched, paddingX, tabbarHeightContain) => {
  const landscape = { leftInset: 44, rightInset: 44, bottomInset: 21 };
  expect(layoutOn({ isNotched })).toMatchObject({ paddingX, tabbarHeightContain, safeArea: { landscape } });
});

test.each([
  ['a notch', 47, { marginTopStatusBar: 32, topBarHeight: 44 }],
  // The island ends 48 points below the top, and the icons of a header start 10 points below the header's top edge.
  ['a camera island', 59, { marginTopStatusBar: 47, topBarHeight: 59 }],
])('on iPhones, headers and banners start below %s', (_case, statusBarHeight, expected) => {
  expect(layoutOn({ os: 'ios', isNotched: true, statusBarHeight })).toMatchObject(expected);
});
