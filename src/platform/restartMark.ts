/** A start that comes later isn't the restart: that has failed, and somebody else may have opened the app. */
const COUNTS_FOR_MS = 60_000;

/** What the app leaves behind for its next start when it restarts itself. */
export const restartMark = (text: string): string => `${Date.now()} ${text}`;

/** What was left behind, as long as the mark counts. */
export function readMark(mark: string | null): string | null {
  const [, time, text] = mark?.match(/^(\d+) (.+)$/) ?? [];
  return Math.abs(Date.now() - Number(time)) < COUNTS_FOR_MS ? text : null;
}
