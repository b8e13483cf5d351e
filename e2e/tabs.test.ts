import { button, PHONE, startAppWithCloud } from './app';

const run = startAppWithCloud();

test('signing in or out in one browser tab also does so in the other tabs', async () => {
  const first = await run.app.open();
  const second = await first.context().newPage();
  // Loads both tabs at the same time. Each may create an encryption key, but both must end up with the same one.
  await Promise.all([first.reload(), second.goto(run.app.url)]);
  await button(second, 'Forgot password').waitFor();
  // Browsers slow down pages in the background.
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

test("two tabs with the same home don't overwrite each other's uses and order of favourites", async () => {
  const { app, cloud } = run;
  const first = await app.signIn(cloud.anna);
  await button(first, cloud.home.name).click();
  await button(first, /^Lamp/).waitFor();
  const second = await first.context().newPage();
  await second.goto(app.url);
  const waitUntilSaved = (usedDevices: number) =>
    second.waitForFunction(`(() => {
      const text = localStorage['Event_analytics_home_${cloud.home.id}'];
      const { sortDevicesFavoriteType, counts } = JSON.parse(text ?? '{"counts":{"devices":[]}}');
      return sortDevicesFavoriteType === 2 && counts.devices.length === ${usedDevices};
    })()`);

  await button(second, 'Sort: Favorite devices').click();
  await second.getByText('Usually').click();
  await waitUntilSaved(0);
  await first.bringToFront();
  await button(first, /^Lamp/).click();
  await waitUntilSaved(1);
  await second.bringToFront();
  await button(second, /^Socket/).click();
  await waitUntilSaved(2);
});

test('stored settings of the wrong type are ignored', async () => {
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
  // Overwrites the stored lists with an object, which the app must ignore.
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
