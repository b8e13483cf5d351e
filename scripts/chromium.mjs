import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { run } from './run.mjs';

const EXECUTABLE_NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/** Returns the path of the installed browser: `CHROMIUM_PATH` if set, otherwise the first one on the PATH. */
export function findChromium() {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  const folders = (process.env.PATH ?? '').split(delimiter);
  return EXECUTABLE_NAMES.flatMap((name) => folders.map((folder) => join(folder, name))).find(isExecutable);
}

/** Like `findChromium`, but installs Chromium if there is none. Throws if that fails. */
export async function ensureChromium() {
  const found = findChromium();
  if (found) return found;
  if (process.getuid?.() === 0) {
    console.log('No Chromium here: installing the Debian package.');
    await run('sh', ['-c', 'apt-get update && apt-get install -y chromium']);
    const installed = findChromium();
    if (installed) return installed;
  }
  console.log("No Chromium here: fetching Playwright's own.");
  await run('npx', ['playwright-core', 'install', 'chromium']);
  const { chromium } = await import('playwright-core');
  if (isExecutable(chromium.executablePath())) return chromium.executablePath();
  throw new Error(
    'The browser tests need Chromium: install it and put it on the PATH, or set CHROMIUM_PATH.',
  );
}

function isExecutable(path) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}
