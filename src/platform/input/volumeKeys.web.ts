import type { OnVolumeKey, VolumeKey } from './volumeKeys.types';

const KEYS: Record<string, VolumeKey> = { AudioVolumeUp: 'UP', AudioVolumeDown: 'DOWN' };

/** The keys of a keyboard, where the browser hands them on. */
export const onVolumeKey: OnVolumeKey = (listener) => {
  const hear = ({ key }: KeyboardEvent) => {
    if (key in KEYS) listener(KEYS[key]);
  };
  window.addEventListener('keydown', hear);
  return () => window.removeEventListener('keydown', hear);
};
