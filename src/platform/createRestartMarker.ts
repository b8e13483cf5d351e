import { keyValueStore } from './storage/keyValueStore';

/** Older marks are ignored, because the restart has failed and another user may have opened the app since then. */
const COUNTS_FOR_MS = 60_000;

/** Adds the current time to a text that the app stores for its next start when it restarts itself. */
export const createRestartMarker = (text: string): string => `${Date.now()} ${text}`;

/** Returns the text of a mark, or null if the mark is too old. */
export function readRestartMarker(mark: string | null): string | null {
  const [, time, text] = mark?.match(/^(\d+) (.+)$/) ?? [];
  return Math.abs(Date.now() - Number(time)) < COUNTS_FOR_MS ? text : null;
}

/** Reads a mark from the key-value store and removes it, so that only the first start uses it. */
export async function takeRestartMarker(key: string): Promise<string | null> {
  const mark = await keyValueStore.get(key);
  if (mark) await keyValueStore.removeMany([key]);
  return readRestartMarker(mark);
}
