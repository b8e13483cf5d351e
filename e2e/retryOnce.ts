// Browser tests get a second try, because they may fail on an overloaded machine. The first failure is printed, too.
// Benchmarks get one only in trial runs, which ignore the limits. Otherwise it could hide a figure above its limit.
jest.retryTimes(1, { logErrorsBeforeRetry: true });
