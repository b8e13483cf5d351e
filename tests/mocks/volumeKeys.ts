/*
 * Passes simulated key presses to the listeners that the app has registered. Registering returns a
 * function that removes the listener again, and a function registered twice is kept, and called,
 * once.
 */
import type { OnVolumeKey, VolumeKey } from '@/platform/input/volumeKeys.types';

const listeners = new Set<(key: VolumeKey) => void>();

export const onVolumeKey: OnVolumeKey = (listener) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

export const pressVolumeKey = (key: VolumeKey): void => {
  for (const listener of listeners) listener(key);
};
