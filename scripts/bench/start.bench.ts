import { appWithCloud } from '../../e2e/app';
import { median, report } from './measure';

const RUNS = 7;

const run = appWithCloud();

/** The time since the navigation, once the first field can be typed into: uncovered, and no longer on the move. */
const usableAt = `(() => {
  const field = document.querySelector('input');
  if (!field) return;
  const { x, y, width, height } = field.getBoundingClientRect();
  const moved = Math.abs(x - window.lastX);
  window.lastX = x;
  return moved < 0.5 && document.elementFromPoint(x + width / 2, y + height / 2) === field && performance.now();
})()`;

const scriptBytes = `
  performance.getEntriesByType('resource')
    .filter(({ initiatorType }) => initiatorType === 'script')
    .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0)
`;

test('first load, with nothing in the cache', async () => {
  const times: number[] = [];
  let bytes = 0;
  for (let load = 0; load < RUNS; load++) {
    const page = await run.app.open();
    times.push((await (await page.waitForFunction(usableAt)).jsonValue()) as number);
    bytes = (await page.evaluate(scriptBytes)) as number;
    await run.app.closePages();
  }
  report('Script of the first load, with gzip', bytes / 1000, 600, 'KB');
  report(`From navigation to a usable sign-in screen, median of ${RUNS}`, median(times), 1500, 'ms');
});
