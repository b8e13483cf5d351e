import type { Page } from 'playwright-core';

// A string, because a compiled function would call helpers that the page lacks.
const watchFrames = `
  window.frames = [];
  window.watching ??= requestAnimationFrame(function next(now) {
    frames.push(now);
    requestAnimationFrame(next);
  });
`;

/** Returns the longest time between two frames of the page while `act` runs. */
export async function longestFrame(page: Page, act: () => Promise<void>): Promise<number> {
  await page.evaluate(watchFrames);
  await act();
  return (await page.evaluate(
    'Math.max(...frames.map((at, index) => at - frames[index - 1] || 0))',
  )) as number;
}
