const WARM_UP_RUNS = 20;

/** Whether this run only checks that the benchmarks work, as in `npm test`. */
const isTrial = !!process.env.BENCH_TRIAL;

export const getRunCount = (count: number): number => (isTrial ? 1 : count);

/** Prints a figure with its limit, and fails if the figure is higher. */
export function report(name: string, value: number, limit: number, unit: string): void {
  process.stdout.write(
    `${name}: ${value.toFixed(unit === 'ms' || unit === 'times' ? 2 : 0)} ${unit} (limit ${limit} ${unit})\n`,
  );
  if (!isTrial) expect(value).toBeLessThanOrEqual(limit);
}

export const median = (values: number[]): number =>
  [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)];

/** Reports the median time of many runs. */
export function measure(name: string, limitMs: number, runs: number, action: (run: number) => void): void {
  const times: number[] = [];
  for (let run = 0; run < WARM_UP_RUNS + runs; run++) {
    const start = performance.now();
    action(run);
    times.push(performance.now() - start);
  }
  report(name, median(times.slice(WARM_UP_RUNS)), limitMs, 'ms');
}
