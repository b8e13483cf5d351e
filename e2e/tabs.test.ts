import { appWithCloud, button, PHONE } from './app';

const run = appWithCloud();

test('a sign-out in one tab signs out the others, and a sign-in opens the home in all', async () => {
  const first = await run.app.open();
  const second = await first.context().newPage();
  // Both make the keys of their storage at once.
  await Promise.all([first.reload(), second.goto(run.app.url)]);
  await button(second, 'Forgot password').waitFor();
  // A page behind another one answers slowly.
  await first.bringToFront();
  await run.app.signIn(run.cloud.anna, first);
  for (const page of [first, second]) await button(page, run.cloud.home.name).click();
  await first.getByRole('tab').last().click();
  await first.getByRole('tab', { name: 'My account' }).click();
  await button(first, 'Logout').click();
  await button(first, 'OK').click();
  for (const page of [first, second]) await button(page, 'Forgot password').waitFor();
  const third = await first.context().newPage();
  await third.goto(run.app.url);
  await button(third, 'Forgot password').waitFor();
});

test('settings of the wrong kind leave the app as it was at first', async () => {
  const settings = {
    homes: null,
    customTheme: null,
    displayType: 5,
    country: [],
    user: 'Anna',
    logConfig: null,
  };
  const page = await run.app.open(PHONE, { configReducer: JSON.stringify(settings), type_display: '5' });
  await run.app.signIn(run.cloud.anna, page);
  await button(page, run.cloud.home.name).click();
  await button(page, `${run.cloud.home.name.toUpperCase()}, Online`).waitFor();
  // Lists that are none.
  await page.waitForFunction(`Object.keys(localStorage).some((key) => /^home-.*devices$/.test(key))`);
  await page.evaluate(`for (const key of Object.keys(localStorage))
    if (/^(home-.*(devices|rooms|rules|floors|users)|Event_analytics.*)$/.test(key)) localStorage[key] = '{"counts":5}'`);
  await page.reload();
  await button(page, `${run.cloud.home.name.toUpperCase()}, Online`).waitFor();
  await page
    .getByRole('button', { name: /, (On|Off)$/ })
    .first()
    .waitFor();
});
