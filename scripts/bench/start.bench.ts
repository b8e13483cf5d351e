import type { Page } from 'playwright-core';
import { App, appWithCloud, button } from '../../e2e/app';
import { median, report, runs } from './measure';

const RUNS = runs(15);
/** How many times as long as an app that does nothing. */
const FORM_LIMIT = 4;
const LAMP_LIMIT = 5;
const FIRST_LOAD_MS = 1500;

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

/** By then each page has long been usable. Whoever asks it earlier slows it down. */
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
  // A page behind another one draws less often.
  await page.bringToFront();
  await page.reload({ waitUntil: 'commit' });
  return usableAt(page);
};

test('the start, beside that of an app that does nothing', async () => {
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
  // In turns, so that whatever else the machine does slows down all of them.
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
