import { keyValueStore } from './storage/keyValueStore';

/**
 * Restart markers older than this are ignored: the restart must have failed, and another user may have opened the app
 * since.
 */
const MAX_AGE_MS = 60_000;

/**
 * Puts the current time in front of a text. The app stores the result as a marker before it restarts itself, and reads
 * the marker after the restart.
 */
export const createRestartMarker = (text: string): string => `${Date.now()} ${text}`;

/** Returns the text of a marker, or null if the marker is too old. */
export function getRestartMarkerText(marker: string | null): string | null {
  const [, time, text] = marker?.match(/^(\d+) (.+)$/) ?? [];
  return Math.abs(Date.now() - Number(time)) < MAX_AGE_MS ? text : null;
}

/** Reads a marker from the key-value store and removes it, so that only the first start after the restart uses it. */
export async function takeRestartMarkerText(key: string): Promise<string | null> {
  const marker = await keyValueStore.get(key);
  if (marker) await keyValueStore.removeMany([key]);
  return getRestartMarkerText(marker);
}
