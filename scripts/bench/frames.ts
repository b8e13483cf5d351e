import type { Page } from 'playwright-core';

// The script is a string, because functions compiled by Babel call helpers that the page lacks.
const recordFramesScript = `
  window.frames = [];
  window.watching ??= requestAnimationFrame(function next(now) {
    frames.push(now);
    requestAnimationFrame(next);
  });
`;

/** Returns the longest time between two frames of the page while `action` runs. */
export async function measureLongestFrame(page: Page, action: () => Promise<void>): Promise<number> {
  await page.evaluate(recordFramesScript);
  await action();
  return (await page.evaluate(
    'Math.max(...frames.map((at, index) => at - frames[index - 1] || 0))',
  )) as number;
}
