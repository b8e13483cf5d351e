import type { Page } from 'playwright-core';
import { button, startAppWithCloud } from '../../e2e/app';
import { measureLongestFrame } from './frames';
import { getRunCount, median, report } from './measure';

const DEVICES = 1000;
const ROOMS = 60;
const RUNS = getRunCount(5);

const run = startAppWithCloud();

/** Opens the settings of Anna's home, which has 1,000 switches in the 60 rooms of its ground floor. */
async function openLargeHome(): Promise<Page> {
  const { app, cloud } = run;
  const { config } = cloud.home;
  const [lamp] = config.devices;
  const [{ floorid }] = config.floors;
  config.rooms = Array.from({ length: ROOMS }, (_, index) => ({
    roomid: String(index),
    floorid,
    name: `Room ${index}`,
    order: 100 + index,
  }));
  config.devices = Array.from({ length: DEVICES }, (_, index) => ({
    ...lamp,
    devid: `${lamp.devid}-${index}`,
    name: `Switch ${index}`,
    roomid: String(index % ROOMS),
    shortcut_by_user: {},
  }));
  const page = await app.signIn(cloud.anna);
  await button(page, cloud.home.name).click();
  await page.getByRole('tab', { name: 'Settings' }).click();
  return page;
}

/** Records the time from each input in a text field until the next frame is painted. */
const recordKeyTimesScript = `
  window.keyTimes = [];
  addEventListener('input', () => {
    const start = performance.now();
    requestAnimationFrame(() => setTimeout(() => keyTimes.push(performance.now() - start)));
  }, true);
`;

test('measures the settings of a home with 1,000 devices in 60 rooms', async () => {
  const page = await openLargeHome();
  await button(page, 'Setup devices').click();
  await page.getByRole('tab', { name: 'Ground floor' }).click();
  await page.getByRole('checkbox', { name: 'Switch 0' }).waitFor();
  const renderedRows = await page.getByRole('checkbox').count();
  report('Rows rendered of 1,000', renderedRows, 60, 'rows');

  await page.evaluate(recordKeyTimesScript);
  const search = page.getByPlaceholder('Search device').last();
  const times: number[][] = [];
  for (let turn = 0; turn < RUNS; turn++) {
    await search.fill('');
    await page.waitForTimeout(100);
    await page.evaluate('keyTimes.length = 0');
    await search.pressSequentially('switch 777', { delay: 100 });
    await page.getByRole('checkbox', { name: 'Switch 777' }).waitFor();
    await page.waitForTimeout(100);
    times.push((await page.evaluate('keyTimes')) as number[]);
  }
  const perKey = times[0].map((_, key) => median(times.map((turn) => turn[key])));
  report(`From a key to the devices found, slowest key, median of ${RUNS}`, Math.max(...perKey), 50, 'ms');

  await button(page, 'Back').last().click();
  await button(page, 'Config Room & Floor').click();
  await button(page, 'Ground floor').click();
  const room = page.getByRole('button', { name: 'Room 0', exact: true });
  await room.click({ trial: true });
  const { x, y } = (await room.boundingBox()) ?? { x: 0, y: 0 };
  const frames: number[] = [];
  for (let turn = 0; turn < RUNS; turn++) {
    await page.mouse.move(x + 40, y + 20);
    await page.mouse.down();
    frames.push(
      await measureLongestFrame(page, async () => {
        for (let step = 0; step < 40; step++) {
          await page.mouse.move(x + 40, y + 20 + step * 10);
          await page.waitForTimeout(16);
        }
        // Back to the start, so that there is no new order to save.
        await page.mouse.move(x + 40, y + 20, { steps: 10 });
      }),
    );
    await page.mouse.up();
  }
  report(`Longest frame while a room is dragged, median of ${RUNS}`, median(frames), 50, 'ms');
});
