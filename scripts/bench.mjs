/** Measures what has to be fast and prints the medians. */
import { run } from './run.mjs';

const { code, output } = await run('npx', [
  'jest',
  '--config',
  'scripts/bench/jest.config.js',
  '--runInBand',
]);
console.log(output);
process.exitCode = code;
