import * as ExpoUpdates from 'expo-updates';
import type { Updates } from './updates.types';

export const updates: Updates = {
  async sync(onStatus, onProgress) {
    if (!ExpoUpdates.isEnabled) return;
    onStatus('checking');
    try {
      const { isAvailable } = await ExpoUpdates.checkForUpdateAsync();
      if (!isAvailable) return onStatus('up-to-date');
      onStatus('downloading');
      // The service tells a fraction, not bytes.
      const listener = ExpoUpdates.addUpdatesStateChangeListener(({ context }) => {
        if (context.downloadProgress !== undefined) {
          onProgress({ receivedBytes: context.downloadProgress * 100, totalBytes: 100 });
        }
      });
      await ExpoUpdates.fetchUpdateAsync().finally(() => listener.remove());
      onStatus('installed');
    } catch {
      onStatus('failed');
    }
  },

  restart: () => ExpoUpdates.reloadAsync(),
};
