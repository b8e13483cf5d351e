// Browser tests get a second try, because they may fail on an overloaded machine. The first failure is printed, too.
// Benchmarks load this file only in trial runs, which ignore limits. In other runs, a retry could hide a slow result.
jest.retryTimes(1, { logErrorsBeforeRetry: true });
