// Browser tests get a second try, because they may fail on an overloaded machine. The first failure is printed, too.
// Benchmarks are only repeated in trial runs, which ignore the limits. Otherwise a second try could hide a slow result.
jest.retryTimes(1, { logErrorsBeforeRetry: true });
