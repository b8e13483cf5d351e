// For a browser on a machine at its limit. The failure of the first try is printed all the same. Measurements don't
// get it: one that misses its limit has missed it.
jest.retryTimes(1, { logErrorsBeforeRetry: true });
