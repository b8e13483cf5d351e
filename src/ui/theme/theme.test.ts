import type { AppStore } from '@/store/storeHandle';

/** A fresh copy of the theme, as after a restart, in one of the brands. */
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
])('%s: dark until the setting says light', (brand, darkOffline, lightOffline) => {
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

test('a palette keeps the font sizes of the display choice that it was made with', () => {
  const { common, setTypeDisplay, setTheme } = startApp('tavin');
  expect(common()).toMatchObject({ FONT_SIZE_TITLE: 16, FONT_SIZE_SMALL: 12 });
  setTypeDisplay({ fontSizeType: 'Large', iconSizeType: 'Normal' });
  expect(common().FONT_SIZE_TITLE).toBe(16);
  setTheme('light-theme');
  expect(common()).toMatchObject({ FONT_SIZE_TITLE: 20, FONT_SIZE_CONTENT: 17.5 });
});
