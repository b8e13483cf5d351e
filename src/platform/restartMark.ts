/** A start that comes later isn't the restart: that has failed, and somebody else may have opened the app. */
const COUNTS_FOR_MS = 60_000;

/** What the app leaves behind for its next start when it restarts itself. */
export const restartMark = (user: string): string => `${Date.now()} ${user}`;

/** Who was signed in, as long as the mark counts. */
export function markedUser(mark: string | null): string | null {
  const [, time, user] = mark?.match(/^(\d+) (.+)$/) ?? [];
  return Math.abs(Date.now() - Number(time)) < COUNTS_FOR_MS ? user : null;
}
