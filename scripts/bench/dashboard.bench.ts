import type { Page } from 'playwright-core';
import { App } from '../../e2e/app';
import { FakeCloud } from '../../tests/peers/fakeCloud';
import { FAKE_CLOUD_PORT } from '../build.mjs';

const DEVICES = 1000;

let app: App;
let cloud: FakeCloud;
beforeAll(async () => {
  [app, cloud] = await Promise.all([App.start(), FakeCloud.start(FAKE_CLOUD_PORT)]);
});
afterAll(() => Promise.all([app.stop(), cloud.stop()]));

const devidOf = (index: number) => `02:00:00:00:00:01_zwave-${100 + index}-6-0`;

/** Anna's home with 1,000 switches, all of them favourites. */
async function openLargeHome(): Promise<Page> {
  const { config, states } = cloud.home;
  const [lamp] = config.devices;
  config.devices = Array.from({ length: DEVICES }, (_, index) => {
    const devid = devidOf(index);
    states.set(devid, { OnOff: { on: index % 3 === 0 } });
    return { ...lamp, devid, hash: devid.split('_')[1], name: `Switch ${index}` };
  });
  const page = await app.open();
  await page.getByText('Login with email?').click();
  await page.getByPlaceholder('Email').fill(cloud.anna.email);
  await page.getByPlaceholder('Password').fill(cloud.anna.password);
  await page.getByPlaceholder('Password').press('Enter');
  await page.getByRole('button', { name: cloud.home.name }).click();
  await page.getByRole('button', { name: /^Switch 8, .*, Off/ }).waitFor();
  // The app has a few things to do for a new home.
  await page.waitForTimeout(3000);
  return page;
}

/** Prints a figure beside its limit, and holds it to that. */
function report(name: string, value: number, limit: number): void {
  process.stdout.write(`${name}: ${value.toFixed(1)} (limit ${limit})\n`);
  expect(value).toBeLessThanOrEqual(limit);
}

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)];

test('the dashboard of a home with 1,000 devices', async () => {
  const page = await openLargeHome();

  // As text: a compiled function would call helpers that the page doesn't have.
  await page.evaluate(`
    window.waits = [];
    let releasedAt = 0;
    addEventListener('pointerup', (event) => { releasedAt = event.timeStamp; }, true);
    const { fetch } = window;
    window.fetch = (...request) => {
      if (String(request[0]).includes('push-control')) waits.push(performance.now() - releasedAt);
      return fetch(...request);
    };
  `);
  for (let index = 0; index < 9; index++) {
    await page.getByRole('button', { name: new RegExp(`^Switch ${index}, `) }).click();
    await page.waitForTimeout(100);
  }
  report('From a tap to the request, ms', median((await page.evaluate('waits')) as number[]), 50);
  await page.waitForTimeout(3000);

  await page.evaluate(`
    window.changed = new Set();
    new MutationObserver((changes) => {
      for (const { target } of changes) {
        const element = target.nodeType === 1 ? target : target.parentElement;
        changed.add(element.closest('[role=button]')?.getAttribute('aria-label') ?? element.className);
      }
    }).observe(document.body, { subtree: true, childList: true, attributes: true, characterData: true });
  `);
  cloud.home.change(devidOf(4), { OnOff: { on: false } });
  await page.getByRole('button', { name: /^Switch 4, .*, Off/ }).waitFor();
  report('Tiles redrawn for news of one device', (await page.evaluate('changed.size')) as number, 1);

  // Anything else on the machine can hold up a frame, so the calmest of a few runs counts.
  const longestFrames: number[] = [];
  for (const direction of [1, -1, 1, -1]) longestFrames.push(await scroll(page, direction));
  report('Longest frame while scrolling, ms', Math.min(...longestFrames), 50);
}, 120_000);

/** Some twelve screens up or down; gives the time of the longest frame. */
async function scroll(page: Page, direction: number): Promise<number> {
  await page.evaluate(`
    window.longest = 0;
    let last = performance.now();
    const next = (now) => { longest = Math.max(longest, now - last); last = now; requestAnimationFrame(next); };
    requestAnimationFrame(next);
  `);
  await page.mouse.move(200, 600);
  for (let turn = 0; turn < 80; turn++) {
    await page.mouse.wheel(0, direction * 120);
    await page.waitForTimeout(16);
  }
  return (await page.evaluate('longest')) as number;
}
