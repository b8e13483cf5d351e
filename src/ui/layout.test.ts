test.each([
  ['with a notch keeps its edges free', true, 24, 55 + 34],
  ['without one uses them', false, 0, 55],
])('a phone %s', (_case, isNotched, paddingX, tabbarHeightContain) => {
  jest.isolateModules(() => {
    Object.assign(require('@/platform/device').device, { isNotched });
    const layout = require('./layout') as typeof import('./layout');
    expect(layout).toMatchObject({ paddingX, tabbarHeightContain });
    expect(layout.safeArea.landscape).toMatchObject({ leftInset: 44, rightInset: 44, bottomInset: 21 });
  });
});
