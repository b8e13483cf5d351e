import { App } from './app';

let app: App;
beforeAll(async () => {
  app = await App.start();
});
afterAll(() => app.stop());

test('texts are in the font that comes with the app', async () => {
  const page = await app.open();
  const font = await page
    .getByText('ZELK', { exact: true })
    .evaluate((text) => getComputedStyle(text).fontFamily);
  expect(font).toMatch(/^Quicksand/);
  await page.waitForFunction(() =>
    [...document.fonts].some(({ family, status }) => family === 'Quicksand' && status === 'loaded'),
  );
});

test('after a restart the settings are back; on a test server there is no ribbon', async () => {
  const page = await app.open();
  const settings = async () =>
    JSON.parse((await page.evaluate(() => localStorage.getItem('configReducer'))) ?? '{}');
  while (!('vibrate' in (await settings()))) await page.waitForTimeout(20);
  await page.evaluate(() => {
    localStorage.setItem('APP_MODE', 'staging');
    localStorage.setItem('configReducer', '{"language":"vi"}');
  });
  await page.reload();
  while (!('vibrate' in (await settings()))) await page.waitForTimeout(20);
  expect((await settings()).language).toBe('vi');
  expect(await page.getByText('ZELK', { exact: true }).count()).toBe(0);
});
