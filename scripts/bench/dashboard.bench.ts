import type { Page } from 'playwright-core';
import { button, startAppWithCloud } from '../../e2e/app';
import { measureLongestFrame } from './frames';
import { getRunCount, median, report } from './measure';

const DEVICES = 1000;
const RUNS = getRunCount(5);
/** Time between touching and releasing a tile. */
const PRESS_MS = 80;
const CONTROL = '/home-control/push-control-to-thing';

const run = startAppWithCloud();
const createDeviceId = (index: number) => `02:00:00:00:00:01_zwave-${100 + index}-6-0`;
const tile = (page: Page, index: number, state = '') =>
  button(page, new RegExp(`^Switch ${index}, .*${state}$`));

// Scripts for the page are strings, because functions compiled by Babel call helpers that the page lacks.

/** Records the labels of the buttons that React renders again, through the hook of React's developer tools. */
const recordRendersScript = `
  window.rendered = new Set();
  const hostOf = (fiber) => !fiber || fiber.tag === 5 ? fiber?.stateNode : hostOf(fiber.child);
  const visit = (fiber) => {
    const before = fiber.alternate;
    const host = typeof fiber.type !== 'string' && fiber.flags & 1 && hostOf(fiber);
    if (host) {
      const shown = host.closest('[role=button]') ?? host.querySelector('[role=button]') ?? host;
      rendered.add(shown.getAttribute('aria-label') ?? shown.outerHTML);
    }
    if (fiber.child === before?.child) return;
    for (let child = fiber.child; child; child = child.sibling) visit(child);
  };
  window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: (_, { current }) => visit(current),
    onCommitFiberUnmount() {},
  };
`;

/** Opens Anna's home with 1,000 switches, all of them favourites. */
async function openLargeHome(): Promise<Page> {
  const { app, cloud } = run;
  const { config, states } = cloud.home;
  const [lamp] = config.devices;
  config.devices = Array.from({ length: DEVICES }, (_, index) => {
    const devid = createDeviceId(index);
    states.set(devid, { OnOff: { on: false } });
    return { ...lamp, devid, hash: devid.split('_')[1], name: `Switch ${index}` };
  });
  const page = await app.signIn(cloud.anna);
  await button(page, cloud.home.name).click();
  await tile(page, 0, 'Off').waitFor();
  await page.addInitScript({ content: recordRendersScript });
  await page.reload();
  await tile(page, 0, 'Off').waitFor();
  await cloud.settle();
  await waitUntilRendered(page);
  return page;
}

/** Waits until the list has rendered the rows below the visible ones. */
async function waitUntilRendered(page: Page): Promise<void> {
  do {
    await page.evaluate('rendered.clear()');
    await page.waitForTimeout(300);
  } while ((await page.evaluate('rendered.size')) !== 0);
}

/** Returns the time from releasing a tile until the cloud receives the request. */
async function measureTapDelay(page: Page, index: number): Promise<number> {
  const { cloud } = run;
  let receivedAt = 0;
  cloud.answer(CONTROL, ({ path, body }) => {
    receivedAt = performance.timeOrigin + performance.now();
    return cloud.home.respond(path, body) ?? {};
  });
  await page.evaluate(
    `addEventListener('pointerup', ({ timeStamp }) => { window.releasedAt = performance.timeOrigin + timeStamp; }, true)`,
  );
  await tile(page, index).click({ delay: PRESS_MS });
  await tile(page, index, 'On').waitFor();
  return receivedAt - ((await page.evaluate('releasedAt')) as number);
}

/** Returns the labels of the buttons that render again when another phone switches a device. */
async function getRenderedButtons(page: Page, index: number): Promise<string[]> {
  await page.evaluate('rendered.clear()');
  run.cloud.home.change(createDeviceId(index), { OnOff: { on: true } });
  await tile(page, index, 'On').waitFor();
  return (await page.evaluate('[...rendered]')) as string[];
}

/** Scrolls up or down by about twelve screens. */
async function scroll(page: Page, direction: number): Promise<void> {
  for (let turn = 0; turn < 80; turn++) {
    await page.mouse.wheel(0, direction * 120);
    await page.waitForTimeout(16);
  }
}

test('measures the dashboard of a home with 1,000 devices', async () => {
  const page = await openLargeHome();

  const delays: number[] = [];
  for (let index = 0; index < RUNS; index++) delays.push(await measureTapDelay(page, index));
  report(`From a tap to its request at the cloud, median of ${RUNS}`, median(delays), 30, 'ms');

  const renderedButtons = await getRenderedButtons(page, RUNS);
  expect(renderedButtons).toEqual([expect.stringMatching(`^Switch ${RUNS}, `)]);
  report('Tiles rendered when one device changes', renderedButtons.length, 1, 'tile');

  await page.mouse.move(200, 600);
  const frames: number[] = [];
  for (let turn = 0; turn < RUNS; turn++)
    frames.push(await measureLongestFrame(page, () => scroll(page, turn % 2 ? -1 : 1)));
  // Makes sure that the list has scrolled: the last scroll was downwards and ended at this tile.
  await tile(page, 240).waitFor();
  report(`Longest frame while scrolling, median of ${RUNS}`, median(frames), 50, 'ms');
});
