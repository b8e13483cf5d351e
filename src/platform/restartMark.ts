import { keyValueStore } from './storage/keyValueStore';

/** A start that comes later isn't the restart: that has failed, and somebody else may have opened the app. */
const COUNTS_FOR_MS = 60_000;

/** What the app leaves behind for its next start when it restarts itself. */
export const restartMark = (text: string): string => `${Date.now()} ${text}`;

/** What was left behind, as long as the mark counts. */
export function readMark(mark: string | null): string | null {
  const [, time, text] = mark?.match(/^(\d+) (.+)$/) ?? [];
  return Math.abs(Date.now() - Number(time)) < COUNTS_FOR_MS ? text : null;
}

/** The same of a mark in the phone's store, where it counts only once. */
export async function takeMark(key: string): Promise<string | null> {
  const mark = await keyValueStore.get(key);
  if (mark) await keyValueStore.removeMany([key]);
  return readMark(mark);
}
