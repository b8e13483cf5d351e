import type { OnVolumeKey, VolumeKey } from './volumeKeys.types';

const KEYS: Record<string, VolumeKey> = { AudioVolumeUp: 'UP', AudioVolumeDown: 'DOWN' };

/** Listens to the volume keys of a keyboard. Not every browser passes them on to the page. */
export const onVolumeKey: OnVolumeKey = (listener) => {
  const hear = ({ key }: KeyboardEvent) => {
    if (key in KEYS) listener(KEYS[key]);
  };
  window.addEventListener('keydown', hear);
  return () => window.removeEventListener('keydown', hear);
};
