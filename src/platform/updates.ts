import { reloadAppAsync } from 'expo';
import * as ExpoUpdates from 'expo-updates';
import { createRestartMarker, takeRestartMarkerText } from './restartMarker';
import { keyValueStore } from './storage/keyValueStore';
import { UPDATE_STATUS } from './updateStatus';
import type { Updates } from './updates.types';

const USER_KEY = 'RESTARTED_BY';

let isSyncing = false;
/** Whether a new version has been downloaded that will run after the next restart. */
let isNextReady = false;

export const updates: Updates = {
  async sync(onStatus, onProgress) {
    if (!ExpoUpdates.isEnabled || isSyncing) return;
    isSyncing = true;
    onStatus(UPDATE_STATUS.checking);
    try {
      const found = await ExpoUpdates.checkForUpdateAsync();
      if (!found.isAvailable && !found.isRollBackToEmbedded) return onStatus(UPDATE_STATUS.upToDate);
      onStatus(UPDATE_STATUS.downloading);
      // The update service reports a fraction, not bytes.
      const listener = ExpoUpdates.addUpdatesStateChangeListener(({ context }) => {
        if (context.downloadProgress !== undefined) {
          onProgress({ receivedBytes: context.downloadProgress * 100, totalBytes: 100 });
        }
      });
      const fetched = await ExpoUpdates.fetchUpdateAsync().finally(() => listener.remove());
      // After a rollback, the next restart runs the version that was installed with the app. If that version is already
      // running, no restart is needed.
      isNextReady = fetched.isNew || (fetched.isRollBackToEmbedded && !ExpoUpdates.isEmbeddedLaunch);
      onStatus(isNextReady ? UPDATE_STATUS.installed : UPDATE_STATUS.upToDate);
    } catch {
      onStatus(UPDATE_STATUS.failed);
    } finally {
      isSyncing = false;
    }
  },

  async restart() {
    if (updates.user) await keyValueStore.set(USER_KEY, createRestartMarker(updates.user));
    try {
      // `reloadAsync` would first wait for a running download, which may take long.
      await (isNextReady && !isSyncing ? ExpoUpdates.reloadAsync() : reloadAppAsync());
    } catch (error) {
      await updates.takeUser();
      throw error;
    }
  },

  takeUser: () => takeRestartMarkerText(USER_KEY),
};
