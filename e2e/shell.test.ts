import { waitUntil } from '@tests/peers/waitUntil';
import { button, PHONE, startAppWithCloud, TABLET } from './app';

const run = startAppWithCloud();

test('texts use the font that is bundled with the app', async () => {
  const page = await run.app.open();
  const font = await page
    .getByText('ZELK', { exact: true })
    .evaluate((text) => getComputedStyle(text).fontFamily);
  expect(font).toMatch(/^Quicksand/);
  await page.waitForFunction(() =>
    [...document.fonts].some(({ family, status }) => family === 'Quicksand' && status === 'loaded'),
  );
});

test('a browser that is too old for the app shows a message', async () => {
  const page = await run.app.open(PHONE, {}, 'delete Array.prototype.findLast');
  await page.getByText('This browser is too old for this app.').waitFor();
});

test('the app starts in the stored language', async () => {
  const page = await run.app.open(undefined, { APP_MODE: 'staging', configReducer: '{"language":"vi"}' });
  await page.getByText('Đăng nhập').first().waitFor();
  expect(await page.locator('html').getAttribute('lang')).toBe('vi');
  // The ribbon is only shown with the production server.
  expect(await page.getByText('ZELK', { exact: true }).count()).toBe(0);
});

test("the browser's back button returns to the previous screen", async () => {
  const page = await run.app.open();
  const demo = page.getByText('Demo mode');
  await page.getByText('Register').click();
  await demo.waitFor({ state: 'hidden' });
  await page.goBack();
  await demo.waitFor();
  await page.goBack();
  await page.waitForURL('about:blank');
});

test('a user can sign in with the keyboard alone', async () => {
  const { app, cloud } = run;
  const page = await app.open();
  const withEmail = page.getByRole('checkbox', { name: 'Login with email?' });
  // Waits until the loading overlay of the start has gone.
  await withEmail.click({ trial: true });
  await withEmail.press('Space');
  await page.getByPlaceholder('Email').focus();
  for (const text of [cloud.anna.email, cloud.anna.password]) {
    await page.keyboard.type(text);
    await page.keyboard.press('Tab');
  }
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.press('Enter');
  await button(page, cloud.home.name).focus();
  await page.keyboard.press('Tab');
  expect(await page.evaluate('document.activeElement.tagName')).toBe('BODY');
});

test('a banner appears when the internet connection is lost or restored', async () => {
  const page = await run.app.open();
  await page.getByText('Demo mode').waitFor();
  await page.context().setOffline(true);
  await page.getByText('Oops, no Internet Connection').waitFor();
  await page.context().setOffline(false);
  await page.getByText('Internet connected').waitFor();
});

test('a button press works even if a banner appears during the press', async () => {
  const page = await run.app.signIn(run.cloud.anna);
  await button(page, run.cloud.home.name).waitFor();
  await button(page, 'Back').hover();
  await page.mouse.down();
  await page.context().setOffline(true);
  const banner = page.getByRole('alert');
  await waitUntil(async () => (await banner.boundingBox())?.y === 0);
  await page.mouse.up();
  await page.getByRole('dialog').waitFor();
});

test('in a much wider window, the app keeps its layout until the user restarts it', async () => {
  const page = await run.app.signIn(run.cloud.anna);
  await button(page, run.cloud.home.name).click();
  const tab = page.getByRole('tab', { name: 'Dashboard' });
  await tab.waitFor();
  await page.setViewportSize(TABLET);
  const restart = button(page, 'Restart to fit');
  await restart.waitFor();
  // The phone layout stays, in the middle of the window.
  expect((await tab.boundingBox())?.x).toBeGreaterThanOrEqual((TABLET.width - PHONE.width) / 2);
  await restart.click();
  await restart.waitFor({ state: 'detached' });
  await button(page, /^Lamp/).waitFor();
  expect((await tab.boundingBox())?.x).toBe(0);
});

test('iPhones don’t zoom in on a text field that gets the focus', async () => {
  const iPhone = "Object.defineProperty(navigator, 'userAgent', { value: 'iPhone' })";
  const page = await run.app.open(PHONE, {}, iPhone);
  expect(await page.locator('meta[name=viewport]').getAttribute('content')).toContain('maximum-scale=1');
});
