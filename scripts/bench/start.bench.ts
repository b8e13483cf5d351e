import type { Page } from 'playwright-core';
import { App, appWithCloud, button } from '../../e2e/app';
import { median, report, runs } from './measure';

const RUNS = runs(15);
/** Limits as multiples of the start-up time of an empty app. */
const FORM_LIMIT = 4;
const LAMP_LIMIT = 5;
const FIRST_LOAD_MS = 1500;

const run = appWithCloud();

/**
 * Records when the element becomes usable, in milliseconds since the navigation: not covered and no longer moving. A
 * string, because a compiled function would call helpers that the page lacks.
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

/** Time after which every page is usable. Querying a page earlier would slow down its start. */
const UNTIL_ASKED_MS = 1000;

async function usableAt(page: Page): Promise<number> {
  await page.waitForTimeout(UNTIL_ASKED_MS);
  return (await (await page.waitForFunction('window.usableAt')).jsonValue()) as number;
}

const scriptBytes = `
  performance.getEntriesByType('resource')
    .filter(({ initiatorType }) => initiatorType === 'script')
    .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0)
`;

const reload = async (page: Page): Promise<number> => {
  // Browsers render pages in the background less often.
  await page.bringToFront();
  await page.reload({ waitUntil: 'commit' });
  return usableAt(page);
};

test('the start-up time, compared with that of an empty app', async () => {
  const { app, cloud } = run;
  const firstLoads: number[] = [];
  let bytes = 0;
  for (let load = 0; load < RUNS; load++) {
    const page = await app.open(undefined, undefined, watch('input'));
    firstLoads.push(await usableAt(page));
    bytes = (await page.evaluate(scriptBytes)) as number;
    await app.closePages();
  }
  report('Script of the first load, with gzip', bytes / 1000, 600, 'KB');
  report('First load to the sign-in form', median(firstLoads), FIRST_LOAD_MS, 'ms');

  const empty = await App.start(cloud.port, [], 'empty');
  const emptyPage = await empty.open(undefined, undefined, watch('#root div'));
  const formPage = await app.open(undefined, undefined, watch('input'));
  const lamp = '[aria-label="Lamp, Living room, Off"]';
  const homePage = await app.signIn(cloud.anna, await app.open(undefined, undefined, watch(lamp)));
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

  const least = median(times.empty);
  const compare = (name: string, time: number, limit: number) => {
    process.stdout.write(`${name}: ${time.toFixed()} ms, an empty app: ${least.toFixed()} ms\n`);
    report(`${name}, in empty apps`, time / least, limit, 'times');
  };
  compare('Restart to the sign-in form', median(times.form), FORM_LIMIT);
  compare('Restart to the first lamp', median(times.home), LAMP_LIMIT);
});
