/** Measures what has to be fast, in Node and in a browser, and prints each figure beside its limit. */
import { exportApp, exportEmptyApp } from './build.mjs';
import { needChromium } from './chromium.mjs';
import { run } from './run.mjs';

process.env.CHROMIUM_PATH = await needChromium();
const empty = await exportEmptyApp();
const build = empty.code === 0 ? await exportApp('web') : empty;
const { code, output } =
  build.code === 0
    ? await run('npx', ['jest', '--config', 'scripts/bench/jest.config.js', '--runInBand'])
    : build;
console.log(output);
process.exitCode = code;
