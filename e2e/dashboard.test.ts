/*
 * Drives the app in a browser page with Playwright, against one app and one fake cloud that are
 * started together once and shared by the tests. Some tests stay in the demo home, which needs no
 * account; the last one signs in and checks both directions, from a tile to the cloud and back. A
 * tile's accessible name contains its state, so waiting for a button by name is also the check
 * that the state has arrived.
 */
import type { Page } from 'playwright-core';
import { FAKE_CLOUD_PORT } from '../scripts/build.mjs';
import { FakeCloud } from '../tests/peers/fakeCloud';
import { sampleDevice } from '../tests/peers/sampleHome';
import { App, PHONE, TABLET } from './app';

// Each screen slides in, and the machine may be busy.
jest.setTimeout(60_000);

let app: App;
let cloud: FakeCloud;
beforeAll(async () => {
  [app, cloud] = await Promise.all([App.start(), FakeCloud.start(FAKE_CLOUD_PORT)]);
});
afterAll(() => Promise.all([app.stop(), cloud.stop()]));

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/**
 * Expects the login page. It returns only after the header reports the home as online, so callers
 * can press tiles straight away.
 */
async function openDemoHome(page: Page) {
  await page.getByText('Demo mode').click();
  await button(page, /^Demo Home/).click();
  await button(page, 'DEMO HOME, Online').waitFor();
}

test.each([
  ['phone', PHONE, 3],
  ['tablet', TABLET, 6],
])('a %s with %j shows %s favourites in a row', async (_, viewport, columns) => {
  const page = await app.open(viewport);
  await openDemoHome(page);
  const favourites = [
    'Garage Gate',
    'Front Door',
    'Chandelier',
    'TV',
    'Ceiling Light',
    'Mood Light',
    'Ceiling Fan',
  ];
  const tops = await Promise.all(
    favourites.map(async (name) => (await button(page, new RegExp(`^${name}, `)).boundingBox())?.y),
  );
  // Tiles in one row share a top edge, so the index of the first tile with another top is the
  // number of columns: tops of 10, 10, 10, 90 give 3.
  expect(tops.findIndex((top) => top !== tops[0])).toBe(columns);
});

test('in the demo home devices switch, scenes run, and what is used most comes first the next time', async () => {
  const page = await app.open();
  await openDemoHome(page);
  await button(page, 'Coffee Machine, Kitchen, Off').click();
  await button(page, 'Coffee Machine, Kitchen, On').waitFor();
  await button(page, 'Good Morning').click();
  await page.getByText('Scene successfully activated').waitFor();

  await button(page, 'Sort: Favorite devices').click();
  await page.getByText('Usually').click();
  await button(page, 'DEMO HOME, Online').click();
  await page.getByText('Select Home').last().waitFor();
  await page.reload();
  await openDemoHome(page);
  const first = page.getByRole('button', { name: /, (Garage|Kitchen), / }).first();
  // Polls, because the list may be drawn before it has its final order. The loop has no limit of
  // its own; the test timeout ends it.
  while (!(await first.getAttribute('aria-label'))?.startsWith('Coffee Machine'))
    await page.waitForTimeout(50);
});

test('a home in the cloud does what its tiles say, and tells what others did', async () => {
  const page = await app.open();
  await page.getByText('Login with email?').click();
  await page.getByPlaceholder('Email').fill(cloud.anna.email);
  await page.getByPlaceholder('Password').fill(cloud.anna.password);
  await page.getByPlaceholder('Password').press('Enter');
  await button(page, cloud.home.name).click();
  await button(page, 'Lamp, Living room, Off').click();
  await button(page, 'Lamp, Living room, On').waitFor();
  expect(cloud.home.states.get(sampleDevice.lamp)).toEqual({ OnOff: { on: true } });
  // The change now starts in the cloud, as if someone else had switched the lamp, and the tile
  // must follow without a tap.
  cloud.home.change(sampleDevice.lamp, { OnOff: { on: false } });
  await button(page, 'Lamp, Living room, Off').waitFor();
});
