import type { Page } from 'playwright-core';
import { button, startAppWithCloud, TABLET, tapTwice } from './app';

const run = startAppWithCloud();
beforeEach(() => run.cloud.goOffline());

/** Taps twice, and waits until a wrong effect of the second tap would be visible. */
async function doubleTap(page: Page, x: number, y: number, pauseMs?: number) {
  await tapTwice(page, x, y, pauseMs);
  await page.waitForTimeout(1000);
}

test('a double tap opens a screen without pressing anything on that screen', async () => {
  const page = await run.app.open();
  await page.getByText('Demo mode').click();
  await button(page, /^Demo Home/).click({ trial: true });
  // The dashboard has the scene "Good Morning" where the home's card was. The second tap must not start it.
  await doubleTap(page, 100, 180);
  await button(page, 'Good Morning').waitFor();
  expect(await page.getByText('Scene successfully activated').count()).toBe(0);

  await button(page, 'DEMO HOME, Online').click();
  await button(page, /^Demo Home/).click({ trial: true });
  // The first tap hits the back arrow. The second hits "Security" on the dashboard, which must not open.
  await doubleTap(page, 29, 29);
  await button(page, 'Good Morning').click({ trial: true });

  await page.getByRole('tab', { name: 'Rooms' }).click();
  await page.getByRole('tab', { name: '1st Floor' }).click();
  await button(page, /^Foyer$/).click({ trial: true });
  // The first tap opens the room. The second hits a lamp on the room's screen, which must stay on.
  await doubleTap(page, 60, 320);
  await button(page, 'Decorative Light, On').waitFor();
});

test("a double tap on a sheet doesn't press the tile behind the sheet", async () => {
  const page = await run.app.open();
  await page.getByText('Demo mode').click();
  await button(page, /^Demo Home/).click();
  await button(page, 'Sort: Favorite devices').click();
  const option = page.getByText('Cancel', { exact: true });
  await option.click({ trial: true });
  // The first tap closes the sheet. The second hits the projector's tile, which must stay off.
  const box = await option.boundingBox();
  if (!box) throw new Error('no option');
  await doubleTap(page, box.x + box.width / 2, box.y + box.height / 2, 280);
  await option.waitFor({ state: 'detached' });
  await button(page, 'Projector, Movie Room, Off').waitFor();
});

test('on a tablet, a room opens beside the list of rooms', async () => {
  const page = await run.app.open(TABLET);
  await page.getByText('Demo mode').click();
  await button(page, /^Demo Home/).click();
  await page.getByRole('tab', { name: 'Rooms' }).click();
  await page.getByRole('tab', { name: '1st Floor' }).click();
  await button(page, /^Foyer$/).click();
  const detail = page.getByRole('heading', { name: 'Foyer' });
  await detail.waitFor();
  expect((await detail.boundingBox())?.x).toBeGreaterThan(TABLET.width / 2);
  await button(page, /^Kitchen$/).click();
  await page.getByRole('heading', { name: 'Kitchen' }).waitFor();
  // The list marks the open room.
  const marked = page.locator('[aria-current=true]');
  expect(await marked.getAttribute('aria-label')).toBe('Kitchen');
  await button(page, 'Back').click();
  await page.getByRole('heading', { name: 'Kitchen' }).waitFor({ state: 'detached' });
  expect([await detail.count(), await marked.count()]).toEqual([0, 0]);
  await button(page, /^Foyer$/).waitFor();
});

test("in engineer mode, opening a home shows the installers' menu", async () => {
  const page = await run.app.open(TABLET, { configReducer: JSON.stringify({ engineerMode: true }) });
  await page.getByText('Demo mode').click();
  await button(page, /^Demo Home/).click();
  await page.getByRole('heading', { name: 'DEMO HOME', exact: true }).waitFor();
  await button(page, 'Select home').click();
  await button(page, /^Demo Home/).click();
  await button(page, 'Config Devices').click();
  await button(page, 'Back').click();
  await button(page, 'Change User Mode').click();
  // The app restarts and opens the same home.
  await page.getByRole('tab', { name: 'Rooms' }).waitFor();
});
