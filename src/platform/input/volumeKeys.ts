import { AppState } from 'react-native';
import { VolumeManager } from 'react-native-volume-manager';
import type { OnVolumeKey } from './volumeKeys.types';

/** Time until a camera's video has stopped after the user has left the camera. */
const VIDEO_STOP_MS = 1500;

/** Phones report only the new volume, so the pressed key is derived from the change. */
export const onVolumeKey: OnVolumeKey = (listener) => {
  let lastVolume: number | undefined;
  let isAway = false;
  const readVolume = () =>
    VolumeManager.getVolume().then(
      ({ volume }) => {
        lastVolume ??= volume;
      },
      () => {},
    );
  void readVolume();
  // Forgets the volume when the app goes to the background, because other apps may change it.
  const appStateSubscription = AppState.addEventListener('change', (state) => {
    isAway = state !== 'active';
    if (isAway) lastVolume = undefined;
    else void readVolume();
  });
  const subscription = VolumeManager.addVolumeListener(({ volume, type = 'music' }) => {
    // An audio session that is reopened reports the current volume, although no key was pressed.
    if (type !== 'music' || volume === lastVolume) return;
    if (lastVolume !== undefined && !isAway) listener(volume > lastVolume ? 'UP' : 'DOWN');
    lastVolume = volume;
  });
  // iPhones report the volume only during an audio session. A camera's video ends the session when it stops, so the
  // session is opened again after that.
  const timer = setTimeout(() => void VolumeManager.enable(), VIDEO_STOP_MS);
  return () => {
    clearTimeout(timer);
    appStateSubscription.remove();
    subscription.remove();
  };
};
