/*
 * Tests the demo home while the fake cloud is offline, so what the pages show cannot come from it.
 * Each test opens its own page, enters the demo home and finds elements by role and accessible
 * name, which for a device includes its state. Where a name cannot tell, as with scrolling,
 * overlap and columns, the tests measure positions in the page instead.
 */
import { button, openDemoHome, PHONE, startAppWithCloud, TABLET } from './app';

const run = startAppWithCloud();
beforeEach(() => run.cloud.goOffline());

test('when sorted by use, the demo home lists the most used device first', async () => {
  const page = await run.app.open();
  await openDemoHome(page);
  await button(page, 'Good Morning').click();
  await page.getByText('Scene successfully activated').waitFor();
  await button(page, 'Coffee Machine, Kitchen, Off').click();
  await button(page, 'Coffee Machine, Kitchen, On').waitFor();

  await button(page, 'Sort: Favorite devices').click();
  await page.getByText('Usually').click();
  // Waits until the sort order is stored, in an item whose key starts with `Event_analytics`.
  await page.waitForFunction(`Object.keys(localStorage).some((key) => key.startsWith('Event_analytics'))`);
  await button(page, 'DEMO HOME, Online').click();
  await page.getByText('Select Home').last().waitFor();
  await page.reload();
  await openDemoHome(page);
  const first = page.getByRole('button', { name: /, (Garage|Kitchen), / }).first();
  // Matches only when the first tile in the list is also the coffee machine. Both conditions are
  // evaluated again until they hold, so a list that is still being sorted doesn't fail the test.
  await first.and(button(page, /^Coffee Machine/)).waitFor();
});

test('the demo home opens again after the user has changed the theme', async () => {
  const page = await run.app.open();
  await openDemoHome(page);
  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.getByRole('tab', { name: 'My account' }).click();
  await button(page, /^Themes/).click();
  // Listens before the click, because choosing a theme reloads the page and the load event could
  // otherwise pass unnoticed.
  const restarted = page.waitForEvent('load');
  await page.getByRole('radio', { name: 'Light theme' }).click();
  await restarted;
  // After the restart the home is open without a new visit to the login page, whereas the reload
  // below needs the whole way through "Demo mode" again.
  await button(page, 'DEMO HOME, Online').waitFor();
  await page.reload();
  await openDemoHome(page);
});

test("a room's lamps can be switched in the demo home", async () => {
  const page = await run.app.open();
  await openDemoHome(page);
  await page.getByRole('tab', { name: 'Rooms' }).click();
  await page.getByRole('tab', { name: '1st Floor' }).click();
  await button(page, /^Foyer$/).click();
  await button(page, 'Wall Light, Off').click();
  await button(page, 'Wall Light, On').waitFor();

  // A low window makes the room's list longer than the screen, so that there is something to
  // scroll.
  await page.setViewportSize({ width: 390, height: 420 });
  // Scrolling must work even if the mouse is over the room's picture, which covers a part of the list.
  await page.mouse.move(200, 20);
  await page.mouse.wheel(0, 300);
  await page.waitForFunction(
    `[...document.querySelectorAll('[role=heading]')]
      .some((heading) => heading.textContent === 'Foyer' && heading.getBoundingClientRect().top < 50)`,
  );
  // The first tiles have scrolled behind the header. A tap on the header must not press them.
  const [pressed, ...covered] = await page.evaluate<string[]>(
    `document.elementsFromPoint(70, 100).map((view) => view.closest('[role=button]')?.ariaLabel ?? '')`,
  );
  // The elements come topmost first. An empty first label means that no button is on top at this
  // point, and the tile's label among the rest proves that one really lies underneath; without
  // that, the first check would say little.
  expect(pressed).toBe('');
  expect(covered.join()).toContain('Decorative Light');
  // The back button has moved down in the header. Android ignores touches on it if it is outside one of its parents.
  const isBackInsideParents = await page.evaluate(`(() => {
    const getBottom = (view) => view.getBoundingClientRect().bottom;
    const back = [...document.querySelectorAll('[aria-label=Back]')].at(-1);
    let parent = back;
    while (parent && getBottom(parent) > getBottom(back) - 1) parent = parent.parentElement;
    return !parent;
  })()`);
  // The loop climbs while each parent reaches down to the button's bottom, with 1 pixel of
  // tolerance, and passes the root only if all do. With a button ending at 100, a parent ending at
  // 99.5 is accepted, but one ending at 80 stops the loop and gives false.
  expect(isBackInsideParents).toBe(true);
  await page.getByRole('tab', { name: 'Sensors' }).click();
  await page.getByRole('tab', { name: 'Sensors', selected: true }).waitFor();

  await page.getByRole('tab', { name: 'Rooms' }).click();
  // Pressing the "Rooms" tab again must lead out of the room, back to the list.
  await page.getByRole('heading', { name: 'Foyer' }).waitFor({ state: 'detached' });
});

test.each([
  ['phone', PHONE, 3],
  ['tablet', TABLET, 6],
])('a %s with a window of %j shows %s favourites side by side', async (_, viewport, columns) => {
  const page = await run.app.open(viewport);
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
  // The first top that differs marks the start of the second row, so its index equals the number
  // of columns.
  expect(tops.findIndex((top) => top !== tops[0])).toBe(columns);
});
