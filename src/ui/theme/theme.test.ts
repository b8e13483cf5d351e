import type { AppStore } from '@/store/storeHandle';

/** Loads the theme again for one of the brands, as after a restart. */
function startApp(brand: string) {
  jest.resetModules();
  process.env.EXPO_PUBLIC_BRAND = brand;
  const { publishStore } = require('@/store/storeHandle') as typeof import('@/store/storeHandle');
  const theme = require('.') as typeof import('.');
  const setTheme = (name?: string) =>
    publishStore({ getState: () => ({ config: { theme: name } }) } as unknown as AppStore);
  return { ...theme, setTheme };
}

test.each([
  ['tavin', '#42556E', '#4E586E'],
  ['vesk', '#4E586E', '#4E586E'],
])('%s: the theme is dark unless the user has chosen the light theme', (brand, darkOffline, lightOffline) => {
  const { common, setTheme } = startApp(brand);
  const dark = common();
  expect(dark).toMatchObject({ BACKGROUND_GRADIENT1: '#303133', STATUS_OFFLINE_COLOR: darkOffline });
  for (const other of ['dark-theme', 'transparent-theme', undefined]) {
    setTheme(other);
    expect(common()).toBe(dark);
  }
  setTheme('light-theme');
  expect(common()).toMatchObject({ BACKGROUND_GRADIENT1: '#174E91', STATUS_OFFLINE_COLOR: lightOffline });
});

test('the active theme keeps its font sizes when the font size setting changes', () => {
  const { common, setTypeDisplay, setTheme } = startApp('tavin');
  expect(common()).toMatchObject({ FONT_SIZE_TITLE: 16, FONT_SIZE_SMALL: 12 });
  setTypeDisplay({ fontSizeType: 'Large', iconSizeType: 'Normal' });
  expect(common().FONT_SIZE_TITLE).toBe(16);
  setTheme('light-theme');
  expect(common()).toMatchObject({ FONT_SIZE_TITLE: 20, FONT_SIZE_CONTENT: 17.5 });
});

/** Returns the luminance of a colour, from 0 to 1. `whiteOpacity` is the opacity of a white layer over it. */
function getLuminance(colour: string, whiteOpacity = 0): number {
  const [red, green, blue] = [1, 3, 5].map((start) => {
    const channel =
      (Number.parseInt(colour.slice(start, start + 2), 16) / 255) * (1 - whiteOpacity) + whiteOpacity;
    return channel <= 0.04045 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

test.each(['dark-theme', 'light-theme'])('%s: success and danger text is readable on a card', (name) => {
  const { common, setTheme } = startApp('tavin');
  setTheme(name);
  const colours = common();
  for (const background of [colours.BACKGROUND_GRADIENT1, colours.BACKGROUND_GRADIENT2]) {
    const contrast = (textColour: string) =>
      (getLuminance(textColour) + 0.05) / (getLuminance(background, 0.1) + 0.05);
    expect(contrast(colours.STATUS_ONLINE_COLOR)).toBeGreaterThan(3);
    expect(contrast(colours.COLOR_TEXT_DANGER)).toBeGreaterThan(3);
    expect(contrast(colours.COLOR_TEXT_SUCCESS)).toBeGreaterThan(4.5);
  }
});
