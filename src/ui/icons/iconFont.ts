import { isLoaded, loadAsync } from 'expo-font';
import { preferences } from '@/devices/appearance/iconSelection.json';

const family = preferences.fontPref.metadata.fontFamily;
const listeners = new Set<() => void>();
let isReady = isLoaded(family);

if (!isReady) {
  void loadAsync({ [family]: require('../../../assets/fonts/icomoon.ttf') })
    .catch(() => {})
    .then(() => {
      isReady = true;
      for (const listener of listeners) listener();
      listeners.clear();
    });
}

/**
 * Loading state of the icon font, which loads when this module is imported. Icons subscribe, so that they appear as
 * soon as the font is ready.
 */
export const iconFont = {
  family,
  isReady: () => isReady,
  subscribe: (listener: () => void) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
