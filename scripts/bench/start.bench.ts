import type { Page } from 'playwright-core';
import { App, button, startAppWithCloud } from '../../e2e/app';
import { getRunCount, median, report } from './measure';

const RUNS = getRunCount(15);
/** Limits of the start-up times. The first two are multiples of the time that an empty app needs. */
const FORM_LIMIT = 4;
const LAMP_LIMIT = 5;
const FIRST_LOAD_MS = 1500;

const run = startAppWithCloud();

/**
 * Returns a script that waits until the element is neither covered nor moving, and records the time since the
 * navigation in `usableAt`. It is a string, because functions compiled by Babel call helpers that the page lacks.
 */
const createUsableTimeScript = (selector: string) => `
  const check = (lastX) => {
    const shown = document.querySelector('${selector}');
    const { x, y, width, height } = shown?.getBoundingClientRect() ?? {};
    const front = shown && document.elementFromPoint(x + width / 2, y + height / 2);
    if (front && shown.contains(front) && Math.abs(x - lastX) < 0.5) window.usableAt = performance.now();
    else requestAnimationFrame(() => check(x));
  };
  check();
`;

/** Time after which every page is usable. Querying a page earlier would slow down its start. */
const QUERY_DELAY_MS = 1000;

async function getUsableTime(page: Page): Promise<number> {
  await page.waitForTimeout(QUERY_DELAY_MS);
  return (await (await page.waitForFunction('window.usableAt')).jsonValue()) as number;
}

const scriptSizeExpression = `
  performance.getEntriesByType('resource')
    .filter(({ initiatorType }) => initiatorType === 'script')
    .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0)
`;

const reload = async (page: Page): Promise<number> => {
  // Browsers render pages in the background less often.
  await page.bringToFront();
  await page.reload({ waitUntil: 'commit' });
  return getUsableTime(page);
};

test('compares the start-up time with that of an empty app', async () => {
  const { app, cloud } = run;
  const firstLoads: number[] = [];
  let bytes = 0;
  for (let load = 0; load < RUNS; load++) {
    const page = await app.open(undefined, undefined, createUsableTimeScript('input'));
    firstLoads.push(await getUsableTime(page));
    bytes = (await page.evaluate(scriptSizeExpression)) as number;
    await app.closePages();
  }
  report('Script of the first load, with gzip', bytes / 1000, 600, 'KB');
  report('First load to the sign-in form', median(firstLoads), FIRST_LOAD_MS, 'ms');

  const empty = await App.start(cloud.port, [], 'empty');
  const emptyPage = await empty.open(undefined, undefined, createUsableTimeScript('#root div'));
  const formPage = await app.open(undefined, undefined, createUsableTimeScript('input'));
  const lamp = '[aria-label="Lamp, Living room, Off"]';
  const homePage = await app.signIn(
    cloud.anna,
    await app.open(undefined, undefined, createUsableTimeScript(lamp)),
  );
  await button(homePage, cloud.home.name).click();
  await homePage.locator(lamp).waitFor();
  // The home's configuration is stored a second after its last change.
  await homePage.waitForTimeout(2000);
  const times = { empty: [] as number[], form: [] as number[], home: [] as number[] };
  // The pages take turns, so that other load on the machine slows down all of them equally.
  for (let load = 0; load < RUNS; load++) {
    times.empty.push(await reload(emptyPage));
    times.form.push(await reload(formPage));
    times.home.push(await reload(homePage));
  }
  await empty.stop();

  const emptyAppTime = median(times.empty);
  const compare = (name: string, time: number, limit: number) => {
    process.stdout.write(`${name}: ${time.toFixed()} ms, an empty app: ${emptyAppTime.toFixed()} ms\n`);
    report(`${name}, in empty apps`, time / emptyAppTime, limit, 'times');
  };
  compare('Restart to the sign-in form', median(times.form), FORM_LIMIT);
  compare('Restart to the first lamp', median(times.home), LAMP_LIMIT);
});
