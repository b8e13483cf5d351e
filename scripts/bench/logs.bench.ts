import { button, startAppWithCloud } from '../../e2e/app';
import { ok } from '../../tests/peers/peer';
import { measureLongestFrame } from './frames';
import { getRunCount, median, report } from './measure';

const ENTRIES = 10_000;
const RUNS = getRunCount(5);

const run = startAppWithCloud();

test('measures a log of 10,000 entries', async () => {
  const { app, cloud } = run;
  const now = Date.now() / 1000;
  const data = Array.from({ length: ENTRIES }, (_, index) => ({
    _id: index,
    time: now - index * 600,
    username: `user ${index}`,
    action: 'login',
    status: 1,
  }));
  cloud.answer('/log/log-account', ok({ data, totalPage: 1 }));
  const page = await app.signIn(cloud.anna);
  await button(page, cloud.home.name).click();
  await button(page, 'Event').click();
  const first = page.getByText('user 0 signed in');
  await first.hover();
  const frames: number[] = [];
  for (let turn = 0; turn < RUNS; turn++) {
    frames.push(
      await measureLongestFrame(page, async () => {
        for (let step = 0; step < 60; step++) {
          await page.mouse.wheel(0, 300);
          await page.waitForTimeout(16);
        }
      }),
    );
  }
  expect((await first.boundingBox())?.y).toBeLessThan(0);
  report(`Longest frame while a long log scrolls, median of ${RUNS}`, median(frames), 50, 'ms');
});
