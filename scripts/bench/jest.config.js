const [logic] = require('../../jest.config').projects;

/** The measurements load the app's code just as the logic tests do. */
module.exports = {
  ...logic,
  rootDir: '../..',
  roots: ['<rootDir>/scripts/bench'],
  testMatch: ['**/*.bench.ts'],
  setupFilesAfterEnv: process.env.BENCH_TRIAL ? ['<rootDir>/e2e/secondTry.ts'] : [],
};
