const WARM_UP_RUNS = 20;

/** Prints the median time of many runs beside what it may take; fails when it takes longer. */
export function measure(name: string, limitMs: number, runs: number, act: (run: number) => void): void {
  const times: number[] = [];
  for (let run = 0; run < WARM_UP_RUNS + runs; run++) {
    const start = performance.now();
    act(run);
    times.push(performance.now() - start);
  }
  const median = times.slice(WARM_UP_RUNS).sort((a, b) => a - b)[Math.floor(runs / 2)];
  process.stdout.write(`${name}: ${median.toFixed(2)} ms (limit ${limitMs} ms, median of ${runs})\n`);
  expect(median).toBeLessThan(limitMs);
}
