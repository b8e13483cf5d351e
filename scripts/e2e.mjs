/** Builds the app for the browser and tries it there; with "logs" only what has that in its path. */
import { spawnSync } from 'node:child_process';
import { exportApp } from './build.mjs';
import { needChromium } from './chromium.mjs';

const { code, output } = await exportApp('web');
if (code !== 0) console.log(output);
else {
  const env = { ...process.env, CHROMIUM_PATH: await needChromium() };
  const args = ['jest', ...process.argv.slice(2), '--selectProjects', 'browser', '--maxWorkers', '2'];
  process.exitCode = spawnSync('npx', args, { stdio: 'inherit', env }).status ?? 1;
}
