import type { DisplaySizeKey } from '@/store/displaySizes';

test.each<[DisplaySizeKey | undefined, boolean]>([
  [undefined, false],
  ['Normal', false],
  ['Large', true],
])('on a tablet with the font size %s, `textScale` is above 1: %s', (fontSizeType, isLarge) => {
  jest.isolateModules(() => {
    require('react-native').PixelRatio.getFontScale = () => 1;
    require('@/platform/device').device.isTablet = true;
    require('./fontSizeBase').setTypeDisplay({ fontSizeType });
    expect(require('./textScale').textScale > 1).toBe(isLarge);
  });
});
