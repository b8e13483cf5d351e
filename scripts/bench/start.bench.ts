import type { Page } from 'playwright-core';
import { App, appWithCloud, button } from '../../e2e/app';
import { median, report } from './measure';

const RUNS = 7;
/** How many times as long as an app that does nothing. */
const LIMIT = 4;

const run = appWithCloud();

/**
 * The time since the navigation, once what the selector finds can be used: uncovered, and no longer on the move.
 * As text: a compiled function would call helpers that the page doesn't have.
 */
const usableAt = (selector: string) => `(() => {
  const shown = document.querySelector('${selector}');
  if (!shown) return;
  const { x, y, width, height } = shown.getBoundingClientRect();
  const moved = Math.abs(x - window.lastX);
  window.lastX = x;
  const front = document.elementFromPoint(x + width / 2, y + height / 2);
  return moved < 0.5 && front && shown.contains(front) && performance.now();
})()`;

const waitUntilUsable = async (page: Page, selector: string) =>
  (await (await page.waitForFunction(usableAt(selector))).jsonValue()) as number;

const scriptBytes = `
  performance.getEntriesByType('resource')
    .filter(({ initiatorType }) => initiatorType === 'script')
    .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0)
`;

/** The time of a first load, with nothing in the cache. */
async function firstLoad(app: App, selector: string, look?: (page: Page) => Promise<void>): Promise<number> {
  const page = await app.open();
  const time = await waitUntilUsable(page, selector);
  await look?.(page);
  await app.closePages();
  return time;
}

test('the start, beside that of an app that does nothing', async () => {
  const { app, cloud } = run;
  const empty = await App.start(cloud.port, [], 'empty');
  let bytes = 0;
  const countBytes = async (page: Page) => {
    bytes = (await page.evaluate(scriptBytes)) as number;
  };
  const times = {
    empty: [] as number[],
    signIn: [] as number[],
    emptyAgain: [] as number[],
    home: [] as number[],
  };
  // In turns, so that whatever else the machine does slows down all of them.
  for (let load = 0; load < RUNS; load++) {
    times.empty.push(await firstLoad(empty, '#root div'));
    times.signIn.push(await firstLoad(app, 'input', countBytes));
  }

  const emptyPage = await empty.open();
  const page = await app.signIn(cloud.anna);
  await button(page, cloud.home.name).click();
  const lamp = '[aria-label="Lamp, Living room, Off"]';
  await page.locator(lamp).waitFor();
  // The home's configuration is stored a second after its last change.
  await page.waitForTimeout(2000);
  for (let load = 0; load < RUNS; load++) {
    await emptyPage.reload();
    times.emptyAgain.push(await waitUntilUsable(emptyPage, '#root div'));
    await page.reload();
    times.home.push(await waitUntilUsable(page, lamp));
  }
  await empty.stop();

  report('Script of the first load, with gzip', bytes / 1000, 600, 'KB');
  const compare = (name: string, time: number, least: number) => {
    process.stdout.write(`${name}: ${time.toFixed()} ms, an empty app: ${least.toFixed()} ms\n`);
    report(`${name}, in empty apps`, time / least, LIMIT, 'times');
  };
  compare('First load to the sign-in form', median(times.signIn), median(times.empty));
  compare('Restart to the first lamp', median(times.home), median(times.emptyAgain));
});
