const [logic] = require('../../jest.config').projects;

/** Benchmarks load the app's code in the same way as the logic tests. */
module.exports = {
  ...logic,
  rootDir: '../..',
  roots: ['<rootDir>/scripts/bench'],
  testMatch: ['**/*.bench.ts'],
  setupFilesAfterEnv: process.env.BENCH_TRIAL ? ['<rootDir>/e2e/retryOnce.ts'] : [],
};
