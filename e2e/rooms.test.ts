/*
 * Opens a room of the demo home, switches a lamp there, scrolls the list in a low window and
 * leaves the room through the tabs. The app is started once, and `afterAll` stops it even if the
 * test fails.
 */
import { App } from './app';

// Entering the demo home takes a while on a busy machine.
jest.setTimeout(60_000);

let app: App;
beforeAll(async () => {
  app = await App.start();
});
afterAll(() => app.stop());

test('a room switches its lamps, and its picture makes room for them', async () => {
  const page = await app.open();
  await page.getByText('Demo mode').click();
  await page.getByText('Demo Home').click();
  await page.getByRole('tab', { name: 'Rooms' }).click();
  await page.getByRole('tab', { name: '1st Floor' }).click();
  await page.getByRole('button', { name: 'Foyer', exact: true }).click();

  await page.getByRole('button', { name: 'Wall Light, Off' }).click();
  await page.getByRole('button', { name: 'Wall Light, On' }).waitFor();

  // In a window this low the list doesn't fit, so there is something to scroll.
  await page.setViewportSize({ width: 390, height: 420 });
  // The picture lies over the list, and lets itself be scrolled away.
  await page.mouse.move(200, 20);
  await page.mouse.wheel(0, 300);
  // The heading has reached the top edge only if the picture has really moved out of the way.
  await page.waitForFunction(
    `[...document.querySelectorAll('[role=heading]')]
      .some((heading) => heading.textContent === 'Foyer' && heading.getBoundingClientRect().top < 50)`,
  );
  await page.getByRole('tab', { name: 'Sensors' }).click();
  await page.getByRole('tab', { name: 'Sensors', selected: true }).waitFor();

  await page.getByRole('tab', { name: 'Rooms' }).click();
  // Leaving the tab closes the room, so coming back shows no heading of it.
  await page.getByRole('heading', { name: 'Foyer' }).waitFor({ state: 'detached' });
});
