import type { DisplaySizeKey } from '@/store/displaySizes';

test.each<[DisplaySizeKey | undefined, boolean]>([
  [undefined, false],
  ['Normal', false],
  ['Large', true],
])('on a tablet, letters of the chosen size %s count as large: %s', (fontSizeType, isLarge) => {
  jest.isolateModules(() => {
    require('react-native').PixelRatio.getFontScale = () => 1;
    require('@/platform/device').device.isTablet = true;
    require('./fontSizeBase').setTypeDisplay({ fontSizeType });
    expect(require('./letterScale').letterScale > 1).toBe(isLarge);
  });
});
