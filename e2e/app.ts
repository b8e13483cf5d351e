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

/** Files with a hash in their name. Browsers may cache them for good, because a new version has a new name. */
const HASHED_FILE = /[.-][0-9a-f]{32}\.\w+$/;

export const PHONE = { width: 390, height: 844 };
export const TABLET = { width: 1280, height: 800 };

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/** Opens the demo home from the sign-in screen. */
export async function openDemoHome(page: Page) {
  await page.getByText('Demo mode').click();
  await button(page, /^Demo Home/).click();
  await button(page, 'DEMO HOME, Online').waitFor();
}

/** Long, because each screen slides in and the machine may be busy. */
export const LONGEST_TEST_MS = 120_000;

/**
 * Runs steps that a user does in quick succession, such as a double tap. The page's clock is paused, because a busy
 * machine could be too slow between the steps.
 */
export async function withPausedClock(page: Page, steps: () => Promise<unknown>) {
  await page.clock.install();
  // `performance.now()` restarts at 0 with the new clock, but must be ahead of all times that the app has read before.
  await page.clock.pauseAt(Date.now() + LONGEST_TEST_MS);
  await steps();
  await page.clock.resume();
}

/** Clicks twice on the same spot in quick succession. */
export const tapTwice = (page: Page, x: number, y: number, pauseMs = 150) =>
  withPausedClock(page, async () => {
    await page.mouse.click(x, y);
    await page.clock.runFor(pauseMs);
    await page.mouse.click(x, y);
  });

/**
 * Resolves when the text has been visible, even for a single frame. To be called before the step that shows the text.
 */
export const waitForBriefText = (page: Page, text: string, selector = 'body') =>
  page.waitForFunction(
    `[...document.querySelectorAll('${selector}')].some((element) => element.innerText.includes('${text}'))`,
  );

/** Elements that are visible while the app ignores presses or is still loading a screen's code. */
const TRANSITION_ELEMENTS = '#pressShield, #comingScreen';

/**
 * Number of consecutive checks that must find no movement. One isn't enough, because it may fall into the same frame as
 * the check before.
 */
const STILL_CHECKS = 5;

/** Script that returns whether the next screen is there and has stopped moving. */
const screenStillScript = `(() => {
  if ([...document.querySelectorAll('${TRANSITION_ELEMENTS}')].some((element) => element.checkVisibility())) {
    window.lastCheck = undefined;
    return false;
  }
  const sliding = document.querySelectorAll('[style*="translateX"]');
  const positions = Array.from(sliding, ({ style }) => style.transform).join();
  const last = window.lastCheck;
  window.lastCheck = { positions, stillCount: last?.positions === positions ? last.stillCount + 1 : 0 };
  return window.lastCheck.stillCount >= ${STILL_CHECKS};
})()`;

/**
 * Makes each step wait until the next screen has slid in. Otherwise a step may use a field or button of the same name
 * on the previous screen, or scroll towards an element that is still moving.
 */
const waitForTransitions = (page: Page) =>
  page.addLocatorHandler(page.locator(TRANSITION_ELEMENTS).filter({ visible: true }).first(), async () => {
    // `waitForFunction` checks every frame, a locator only twice a second.
    await page.waitForFunction(screenStillScript);
  });

/** Whether a browser option is a rule that redirects an address, such as "MAP 10.0.0.2:80 127.0.0.1:4711". */
const isRedirectRule = (option: string) => option.startsWith('MAP ');

/**
 * Starts the app in a browser for all tests of a file. Each test, and each retry of one, gets a new cloud, so that
 * earlier tests can't affect it.
 */
export function startAppWithCloud(browserOptions?: () => Promise<string[]>) {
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

/** Serves a build of the app on a local port and opens it in a real browser. */
export class App {
  private constructor(
    private readonly browser: Browser,
    private readonly server: Server,
    readonly url: string,
  ) {}

  static async start(cloudPort: number, browserOptions: string[] = [], build = 'web'): Promise<App> {
    const folder = join(BUILDS, build);
    const compressedFiles = new Map<string, Buffer>();
    const server = createServer((request, response) => {
      const path = join(folder, new URL(request.url ?? '/', 'http://app').pathname);
      const file = extname(path) && existsSync(path) ? path : join(folder, 'index.html');
      const body = compressedFiles.get(file) ?? gzipSync(readFileSync(file));
      compressedFiles.set(file, body);
      response.setHeader('Content-Type', TYPES[extname(file)] ?? 'application/octet-stream');
      response.setHeader('Content-Encoding', 'gzip');
      if (HASHED_FILE.test(file)) response.setHeader('Cache-Control', 'max-age=31536000, immutable');
      response.end(body);
    });
    await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
    const address = server.address();
    if (address === null || typeof address === 'string') throw new Error('no port');
    // The first rule redirects the cloud's address in the build to the fake cloud of these tests.
    const rules = [
      `MAP 127.0.0.1:${CLOUD_PORT} 127.0.0.1:${cloudPort}`,
      ...browserOptions.filter(isRedirectRule),
    ];
    const browser = await chromium.launch({
      executablePath: findChromium(),
      args: [
        `--host-resolver-rules=${rules.join()}`,
        ...browserOptions.filter((option) => !isRedirectRule(option)),
      ],
    });
    return new App(browser, server, `http://127.0.0.1:${address.port}`);
  }

  /**
   * Opens the app as on a new device. `storage` is the initial content of the key-value store. `script` runs before the
   * app, also after a reload.
   */
  async open(viewport = PHONE, storage: Record<string, string> = {}, script = ''): Promise<Page> {
    const context = await this.browser.newContext({ viewport, locale: 'en-US' });
    // The script is a string, because functions compiled by Babel call helpers that the page lacks.
    const items = JSON.stringify(storage);
    await context.addInitScript({
      content: `if (!localStorage.length) Object.assign(localStorage, ${items}); ${script}`,
    });
    const page = await context.newPage();
    await waitForTransitions(page);
    await page.goto(this.url);
    return page;
  }

  /** Signs in, on a new page unless one is given. */
  async signIn({ email, password }: Account, openedPage?: Page): Promise<Page> {
    const page = openedPage ?? (await this.open());
    await page.getByText('Login with email?').click();
    await page.getByPlaceholder('Email').fill(email);
    await page.getByPlaceholder('Password').fill(password);
    await page.getByPlaceholder('Password').press('Enter');
    return page;
  }

  /** Closes all pages, because open ones keep running and slow down the next test. */
  async closePages(): Promise<void> {
    await Promise.all(this.browser.contexts().map((context) => context.close()));
  }

  async stop(): Promise<void> {
    await this.browser.close();
    this.server.close();
  }
}
