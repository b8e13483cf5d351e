import type { Page } from 'playwright-core';

// As text: a compiled function would call helpers that the page doesn't have.
const watchFrames = `
  window.frames = [];
  window.watching ??= requestAnimationFrame(function next(now) {
    frames.push(now);
    requestAnimationFrame(next);
  });
`;

/** The longest time between two pictures of the page while something goes on. */
export async function longestFrame(page: Page, act: () => Promise<void>): Promise<number> {
  await page.evaluate(watchFrames);
  await act();
  return (await page.evaluate(
    'Math.max(...frames.map((at, index) => at - frames[index - 1] || 0))',
  )) as number;
}
