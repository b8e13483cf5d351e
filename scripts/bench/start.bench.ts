import type { Page } from 'playwright-core';
import { App, appWithCloud, button } from '../../e2e/app';
import { median, report } from './measure';

const RUNS = 7;
/** How many times as long as an app that does nothing. */
const LIMIT = 4;

const run = appWithCloud();

/**
 * Notes the time since the navigation at which what the selector finds can first be used: uncovered, and no longer on
 * the move. As text: a compiled function would call helpers that the page doesn't have.
 */
const watch = (selector: string) => `
  const look = (lastX) => {
    const shown = document.querySelector('${selector}');
    const { x, y, width, height } = shown?.getBoundingClientRect() ?? {};
    const front = shown && document.elementFromPoint(x + width / 2, y + height / 2);
    if (front && shown.contains(front) && Math.abs(x - lastX) < 0.5) window.usableAt = performance.now();
    else requestAnimationFrame(() => look(x));
  };
  look();
`;

const usableAt = async (page: Page) =>
  (await (await page.waitForFunction('window.usableAt')).jsonValue()) as number;

const scriptBytes = `
  performance.getEntriesByType('resource')
    .filter(({ initiatorType }) => initiatorType === 'script')
    .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0)
`;

/** The time of a first load, with nothing in the cache. */
async function firstLoad(app: App, selector: string, look?: (page: Page) => Promise<void>): Promise<number> {
  const page = await app.open(undefined, undefined, watch(selector));
  const time = await usableAt(page);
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

  const lamp = '[aria-label="Lamp, Living room, Off"]';
  const emptyPage = await empty.open(undefined, undefined, watch('#root div'));
  const page = await app.signIn(cloud.anna, await app.open(undefined, undefined, watch(lamp)));
  await button(page, cloud.home.name).click();
  await page.locator(lamp).waitFor();
  // The home's configuration is stored a second after its last change.
  await page.waitForTimeout(2000);
  for (let load = 0; load < RUNS; load++) {
    // A page behind another one draws less often.
    await emptyPage.bringToFront();
    await emptyPage.reload();
    times.emptyAgain.push(await usableAt(emptyPage));
    await page.bringToFront();
    await page.reload();
    times.home.push(await usableAt(page));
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
