import { existsSync, readFileSync } from 'node:fs';
import { createServer, type Server } from 'node:http';
import { extname, join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { type Account, FakeCloud } from '@tests/peers/fakeCloud';
import { type Browser, chromium, type Page } from 'playwright-core';
import { CLOUD_PORT } from '../scripts/build.mjs';
import { findChromium } from '../scripts/chromium.mjs';

const BUILDS = join(__dirname, '../dist');
const TYPES: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.ttf': 'font/ttf',
};

/** Another version of such a file has another name, so browsers may keep it. */
const HAS_HASH = /[.-][0-9a-f]{32}\.\w+$/;

export const PHONE = { width: 390, height: 844 };
export const TABLET = { width: 1280, height: 800 };

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/** From the sign-in screen. */
export async function openDemoHome(page: Page) {
  await page.getByText('Demo mode').click();
  await button(page, /^Demo Home/).click();
  await button(page, 'DEMO HOME, Online').waitFor();
}

/** Each screen slides in, and the machine may be busy. */
export const LONGEST_TEST_MS = 120_000;

/**
 * What a quick user does in a row. The page's clock stands still meanwhile: on a busy machine the next step would come
 * so late that the app has long gone on.
 */
export async function atOnce(page: Page, steps: () => Promise<unknown>) {
  await page.clock.install();
  // The new clock counts from 0, and has to be ahead of what the app has read from the old one.
  await page.clock.pauseAt(Date.now() + LONGEST_TEST_MS);
  await steps();
  await page.clock.resume();
}

/** On one spot, as a hasty finger does. */
export const tapTwice = (page: Page, x: number, y: number, pauseMs = 150) =>
  atOnce(page, async () => {
    await page.mouse.click(x, y);
    await page.clock.runFor(pauseMs);
    await page.mouse.click(x, y);
  });

/** For what shows for a moment only: it looks at each frame, from before the step that brings the text. */
export const glimpse = (page: Page, text: string, where = 'body') =>
  page.waitForFunction(
    `[...document.querySelectorAll('${where}')].some((element) => element.innerText.includes('${text}'))`,
  );

/** While it lets no press through, or a screen's code is still on its way. */
const CHANGING = '#pressShield, #comingScreen';

/** Several, since two looks may fall into one frame. */
const STILL_LOOKS = 5;

/** Whether the next screen is there and has stood still for some frames. */
const hasChanged = `(() => {
  if ([...document.querySelectorAll('${CHANGING}')].some((element) => element.checkVisibility())) {
    window.lastLook = undefined;
    return false;
  }
  const sliding = document.querySelectorAll('[style*="translateX"]');
  const places = Array.from(sliding, ({ style }) => style.transform).join();
  const last = window.lastLook;
  window.lastLook = { places, looks: last?.places === places ? last.looks + 1 : 0 };
  return window.lastLook.looks >= ${STILL_LOOKS};
})()`;

/**
 * Before each step the page looks, as a user would, whether the next screen has come. Else a step would find the field
 * or the button of the same name on the screen that is about to be covered, or scroll towards what is still moving.
 */
const waitWhileScreensChange = (page: Page) =>
  page.addLocatorHandler(page.locator(CHANGING).filter({ visible: true }).first(), async () => {
    // It looks at each frame; a locator would look twice a second.
    await page.waitForFunction(hasChanged);
  });

/** An option may lead from an address to another one: "MAP 10.0.0.2:80 127.0.0.1:4711". */
const isRule = (option: string) => option.startsWith('MAP ');

/**
 * Gives the tests of a file the app in a browser, and each of them a new cloud of the kind that it was built for: what
 * one test leaves behind must not bring down the next, nor its own second try.
 */
export function appWithCloud(browserOptions?: () => Promise<string[]>) {
  jest.setTimeout(LONGEST_TEST_MS);
  const run = {} as { app: App; cloud: FakeCloud };
  beforeAll(async () => {
    run.cloud = await FakeCloud.start();
    run.app = await App.start(run.cloud.port, await browserOptions?.());
  });
  beforeEach(async () => {
    await run.cloud.stop();
    run.cloud = await FakeCloud.start(run.cloud.port);
  });
  afterEach(() => run.app?.closePages());
  afterAll(async () => {
    await run.app?.stop();
    await run.cloud?.stop();
  });
  return run;
}

/** The built app behind a real address, and a real browser to open it in. */
export class App {
  private constructor(
    private readonly browser: Browser,
    private readonly server: Server,
    readonly url: string,
  ) {}

  static async start(cloudPort: number, browserOptions: string[] = [], build = 'web'): Promise<App> {
    const folder = join(BUILDS, build);
    const packed = new Map<string, Buffer>();
    const server = createServer((request, answer) => {
      const path = join(folder, new URL(request.url ?? '/', 'http://app').pathname);
      const file = extname(path) && existsSync(path) ? path : join(folder, 'index.html');
      const body = packed.get(file) ?? gzipSync(readFileSync(file));
      packed.set(file, body);
      answer.setHeader('Content-Type', TYPES[extname(file)] ?? 'application/octet-stream');
      answer.setHeader('Content-Encoding', 'gzip');
      if (HAS_HASH.test(file)) answer.setHeader('Cache-Control', 'max-age=31536000, immutable');
      answer.end(body);
    });
    await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
    const address = server.address();
    if (address === null || typeof address === 'string') throw new Error('no port');
    // The first leads from the address that the build knows to the cloud of these tests.
    const rules = [`MAP 127.0.0.1:${CLOUD_PORT} 127.0.0.1:${cloudPort}`, ...browserOptions.filter(isRule)];
    const browser = await chromium.launch({
      executablePath: findChromium(),
      args: [`--host-resolver-rules=${rules.join()}`, ...browserOptions.filter((option) => !isRule(option))],
    });
    return new App(browser, server, `http://127.0.0.1:${address.port}`);
  }

  /**
   * A page of a first-time user. `storage` is what the phone's key-value store holds; `script` runs before the app,
   * also after a reload.
   */
  async open(viewport = PHONE, storage: Record<string, string> = {}, script = ''): Promise<Page> {
    const context = await this.browser.newContext({ viewport, locale: 'en-US' });
    // As text: a compiled function would call helpers that the page doesn't have.
    const items = JSON.stringify(storage);
    await context.addInitScript({
      content: `if (!localStorage.length) Object.assign(localStorage, ${items}); ${script}`,
    });
    const page = await context.newPage();
    await waitWhileScreensChange(page);
    await page.goto(this.url);
    return page;
  }

  /** A page on which somebody has just signed in. */
  async signIn({ email, password }: Account, opened?: Page): Promise<Page> {
    const page = opened ?? (await this.open());
    await page.getByText('Login with email?').click();
    await page.getByPlaceholder('Email').fill(email);
    await page.getByPlaceholder('Password').fill(password);
    await page.getByPlaceholder('Password').press('Enter');
    return page;
  }

  /** An open page goes on working, and slows down the next one. */
  async closePages(): Promise<void> {
    await Promise.all(this.browser.contexts().map((context) => context.close()));
  }

  async stop(): Promise<void> {
    await this.browser.close();
    this.server.close();
  }
}
