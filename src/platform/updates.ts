import { reloadAppAsync } from 'expo';
import * as ExpoUpdates from 'expo-updates';
import { restartMark, takeMark } from './restartMark';
import { keyValueStore } from './storage/keyValueStore';
import { UPDATE_STATUS } from './updateStatus';
import type { Updates } from './updates.types';

const USER = 'RESTARTED_BY';

export const updates: Updates = {
  async sync(onStatus, onProgress) {
    if (!ExpoUpdates.isEnabled) return;
    onStatus(UPDATE_STATUS.checking);
    try {
      const { isAvailable } = await ExpoUpdates.checkForUpdateAsync();
      if (!isAvailable) return onStatus(UPDATE_STATUS.upToDate);
      onStatus(UPDATE_STATUS.downloading);
      // The service tells a fraction, not bytes.
      const listener = ExpoUpdates.addUpdatesStateChangeListener(({ context }) => {
        if (context.downloadProgress !== undefined) {
          onProgress({ receivedBytes: context.downloadProgress * 100, totalBytes: 100 });
        }
      });
      await ExpoUpdates.fetchUpdateAsync().finally(() => listener.remove());
      onStatus(UPDATE_STATUS.installed);
    } catch {
      onStatus(UPDATE_STATUS.failed);
    }
  },

  async restart() {
    if (updates.user) await keyValueStore.set(USER, restartMark(updates.user));
    try {
      await (ExpoUpdates.isEnabled ? ExpoUpdates.reloadAsync() : reloadAppAsync());
    } catch (error) {
      await updates.takeUser();
      throw error;
    }
  },

  takeUser: () => takeMark(USER),
};
