/*
 * Tests that an order or choice the user makes survives a reload or reaches the right place in the
 * cloud. The first test uses the demo home, the others sign in to the fake cloud's home. Most
 * steps act on the page first, then wait for a sign that the app has stored the change, and only
 * then reload or read the stored data. The order of favourites is looked up in the browser's local
 * storage, the order of a room's devices in the cloud's config. Mouse drags go through one helper,
 * while the last test sends raw touches.
 */
import { sampleDevice } from '@tests/peers/sampleHome';
import type { Page } from 'playwright-core';
import { button, openDemoHome, startAppWithCloud } from './app';

/**
 * The object is empty until the hooks have run, and its cloud is replaced before each test. So
 * read `run.app` and `run.cloud` inside a test, not at the top level.
 */
const run = startAppWithCloud();

/** Drags an element with the mouse, after the screen has slid in. */
async function drag(page: Page, from: string, to: string) {
  const draggedElement = page.getByRole('button', { name: from, exact: true });
  // A trial click waits until the element is visible, still and uncovered, but doesn't press it.
  // Measured earlier, the boxes could be those of a screen in motion.
  await draggedElement.click({ trial: true });
  const [start, end] = [
    await draggedElement.boundingBox(),
    await page.getByRole('button', { name: to, exact: true }).boundingBox(),
  ];
  if (!start || !end) throw new Error('nothing to drag');
  // Both points lie 20 px inside the top left corner of their element, so the dragged element
  // travels exactly the distance between the two boxes.
  await page.mouse.move(start.x + 20, start.y + 20);
  await page.mouse.down();
  // Sends eight moves instead of one jump, so that the app sees a movement and not just its end.
  await page.mouse.move(end.x + 20, end.y + 20, { steps: 8 });
  await page.mouse.up();
}

test('favourites keep their new order after a reload', async () => {
  const page = await run.app.open();
  // Used again after the reload, which leads back to the sign-in screen.
  const openSorting = async () => {
    await openDemoHome(page);
    await button(page, 'Sort: Favorite devices').click();
    await page.getByText('Custom').click();
  };
  // Returns the labels in document order. The pattern allows one word after the comma, optionally
  // followed by " Room", so it accepts both "Garage" and "Living Room".
  const getFirstTiles = () =>
    page
      .getByRole('button', { name: /^(Garage Gate|Front Door|Chandelier), \w+( Room)?$/ })
      .evaluateAll((tiles) => tiles.map((tile) => tile.getAttribute('aria-label')));
  await openSorting();
  await drag(page, 'Garage Gate, Garage', 'Chandelier, Living Room');
  await page.getByRole('button', { name: 'Front Door, Foyer', exact: true }).press('ArrowRight');
  // Waits until a non-empty order is in the local storage. A reload before that could lose it. The
  // prefix is checked first, because other values needn't be JSON.
  await page.waitForFunction(`Object.entries(localStorage).some(([key, value]) =>
    key.startsWith('Event_analytics') && JSON.parse(value).order.devices.length)`);
  // Result of both moves: the drag puts the gate behind the chandelier, then the arrow key moves
  // the front door past the chandelier.
  const order = ['Chandelier, Living Room', 'Front Door, Foyer', 'Garage Gate, Garage'];
  expect(await getFirstTiles()).toEqual(order);
  await page.waitForTimeout(100);
  await page.reload();
  await openSorting();
  // `evaluateAll` doesn't wait for matches and would return an empty list if the tiles weren't
  // there yet.
  await page.getByRole('button', { name: 'Garage Gate, Garage', exact: true }).waitFor();
  expect(await getFirstTiles()).toEqual(order);
});

test('after a start, the favourites appear in the order that the user has chosen', async () => {
  const { app, cloud } = run;
  const page = await app.signIn(cloud.anna);
  await button(page, cloud.home.name).click();
  await button(page, 'Sort: Favorite devices').click();
  await page.getByText('Custom').click();
  // Moves the lamp behind the socket, so the socket must lead after the reload.
  await button(page, 'Lamp, Living room').press('ArrowRight');
  await page.waitForFunction(`Object.entries(localStorage).some(([key, value]) =>
    key.startsWith('Event_analytics') && JSON.parse(value).order.devices.length)`);

  // A tile that moves after it has appeared makes people tap the wrong device.
  await page.addInitScript(`window.firstTiles = new Set();
    new MutationObserver(() => {
      const tile = document.querySelector('[aria-label^="Lamp, "], [aria-label^="Socket, "]');
      if (tile) firstTiles.add(tile.ariaLabel.split(',')[0]);
    }).observe(document, { childList: true, subtree: true });`);
  // The init script takes effect with this reload and runs before the app's own code, so it sees
  // the very first tiles. `querySelector` returns whichever of the two tiles comes first in the
  // document. If the saved order were applied late, the set would hold both "Lamp" and "Socket".
  await page.reload();
  await button(page, /^Socket/).click({ trial: true });
  // Leaves time for a late move, which the observer would still record.
  await page.waitForTimeout(500);
  expect(await page.evaluate('[...firstTiles]')).toEqual(['Socket']);
});

test("a new order of a room's devices is saved for all members of the home", async () => {
  const { app, cloud } = run;
  const page = await app.signIn(cloud.anna);
  await button(page, cloud.home.name).click();
  await page.getByRole('tab', { name: 'Rooms' }).click();
  await button(page, /^Living room$/).click();

  await button(page, 'More').click();
  await button(page, 'Sort devices').click();
  // Waits until the list covers the room's screen, whose tiles have the same names.
  await button(page, 'More').waitFor({ state: 'hidden' });
  await drag(page, 'TV', 'Ceiling light');
  // Another change arrives from the cloud while the new order is still unsaved. The list must drop
  // the lamp and yet keep the dragged position.
  cloud.home.remove('devices', [sampleDevice.lamp]);
  const tile = (name: string) => page.getByRole('button', { name, exact: true });
  await tile('Lamp').waitFor({ state: 'detached' });
  const [tv, light] = await Promise.all(['TV', 'Ceiling light'].map((name) => tile(name).boundingBox()));
  // If the TV has no box, its `x` is undefined and the assertion fails.
  expect(tv?.x).toBeLessThan(light?.x ?? 0);
  await button(page, 'Back').last().click();
  await page.getByText('You have some change sort devices, do you want save it?').waitFor();
  await button(page, 'Yes').click();
  await button(page, 'Yes').waitFor({ state: 'detached' });
  // The room's screen is back once the order has been saved, so the config is read after this.
  await button(page, 'More').waitFor();
  const { devices, remotes } = cloud.home.config;
  const getOrder = (devid: string) => devices.find((device) => device.devid === devid)?.orderWithRoom;
  // The TV is kept among the remotes and the ceiling light among the devices, but both share one
  // numbering: 0 for the TV, 1 for the light.
  expect([remotes[0].orderWithRoom, getOrder(sampleDevice.dimmer)]).toEqual([0, 1]);

  await button(page, 'More').click();
  await button(page, 'Choose sensor').click();
  await button(page, 'More').waitFor({ state: 'hidden' });
  await page.getByRole('checkbox', { name: 'Thermometer' }).click();
  await button(page, 'Done').click();
  await page.getByText('Update data success').waitFor();
  expect(cloud.home.config.rooms[0].sensors).toEqual({ temp: sampleDevice.thermometer });
  await page.getByText('24.5˚C').last().waitFor();
});

test('a new favourite device is saved for the signed-in user alone', async () => {
  const { app, cloud } = run;
  const page = await app.signIn(cloud.anna);
  await button(page, cloud.home.name).click();
  await button(page, 'Select favorite devices').click();
  await page.getByRole('checkbox', { name: 'Ceiling light' }).click();
  await button(page, 'Back').click();
  await button(page, 'Ceiling light, Living room, 60%').waitFor();
  const dimmer = cloud.home.config.devices.find(({ devid }) => devid === sampleDevice.dimmer);
  // `toEqual` allows no further entry, so a favourite that was also saved for another user would
  // fail here.
  expect(dimmer?.shortcut_by_user).toEqual({ 7: '1' });

  await button(page, 'Select favorite scenes').click();
  // This scene is a favourite already, so the click deselects it and its tile must disappear.
  await page.getByRole('checkbox', { name: 'Good night' }).click();
  await button(page, 'Back').click();
  await button(page, 'Good night').waitFor({ state: 'detached' });
});

test('a list of 200 favourites scrolls when a tile is dragged to its edge', async () => {
  const { app, cloud } = run;
  const lamp = cloud.home.config.devices.find(({ devid }) => devid === sampleDevice.lamp);
  if (!lamp) throw new Error('no lamp');
  // Replaced before the sign-in, so that the app loads the long list from the start. The copies
  // keep the lamp's room and differ in id and name only.
  cloud.home.config.devices = Array.from({ length: 200 }, (_, index) => ({
    ...lamp,
    devid: `${lamp.devid}${index}`,
    name: `Lamp ${index}`,
  }));
  const page = await app.signIn(cloud.anna);
  await button(page, cloud.home.name).click();
  await button(page, 'Sort: Favorite devices').click();
  await page.getByText('Custom').click();
  const tile = page.getByRole('button', { name: 'Lamp 0, Living room', exact: true });
  await tile.click({ trial: true });

  // Playwright's own touchscreen can tap but not hold or drag, so the touches go through
  // Chromium's DevTools protocol.
  const cdp = await page.context().newCDPSession(page);
  // Without points the list is empty, as the protocol demands for `touchEnd`.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    cdp.send('Input.dispatchTouchEvent', { type, touchPoints });
  // NaN makes each comparison false, so a missing tile fails the test instead of passing as 0.
  const getTop = async (name: string) =>
    (await page.getByRole('button', { name, exact: true }).boundingBox())?.y ?? Number.NaN;
  const start = { x: 70, y: (await getTop('Lamp 0, Living room')) + 50 };

  await touch('touchStart', start);
  // Holding the finger still makes the next moves drag the tile. Without the hold they scroll the
  // list, as the end of this test shows.
  await page.waitForTimeout(1000);
  await touch('touchMove', { x: 75, y: start.y + 10 });
  // The phone's screen is 844 px high, so the finger rests 14 px above the lower edge. No further
  // move is sent: the list must keep scrolling by itself.
  await touch('touchMove', { x: 75, y: 830 });
  await page.waitForFunction(
    `document.querySelector('[aria-label="Lamp 30, Living room"]').getBoundingClientRect().top < 400`,
  );
  await touch('touchEnd');
  // The dropped tile must be stored behind index 30. A missing key gives -1 and doesn't count.
  await page.waitForFunction(`Object.entries(localStorage).some(([key, value]) =>
    key.startsWith('Event_analytics') &&
    JSON.parse(value).order.devices.findIndex((device) => device.key === '${lamp.devid}0') > 30)`);

  const before = await getTop('Lamp 50, Living room');
  await touch('touchStart', { x: 70, y: 300 });
  // Ten moves from 300 to 570 pull the list down by up to 270 px. The test asks for more than 200,
  // because the start of a swipe may not move the list.
  for (let y = 300; y < 600; y += 30) await touch('touchMove', { x: 70, y });
  await touch('touchEnd');
  expect(await getTop('Lamp 50, Living room')).toBeGreaterThan(before + 200);
});
