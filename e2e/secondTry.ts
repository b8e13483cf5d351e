// Browser tests get a second try, because they may fail on an overloaded machine. The first failure is printed, too.
// Benchmarks get none, except in trial runs without limits, because a figure above its limit is a failure.
jest.retryTimes(1, { logErrorsBeforeRetry: true });
