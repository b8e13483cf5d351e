import { AppState } from 'react-native';
import { VolumeManager } from 'react-native-volume-manager';
import type { OnVolumeKey } from './volumeKeys.types';

/** Time after which the video of a camera that the user has just left has ended. */
const PICTURE_ENDS_MS = 1500;

/** Phones report only the new volume, so the pressed key is derived from the change. */
export const onVolumeKey: OnVolumeKey = (listener) => {
  let last: number | undefined;
  let isAway = false;
  const look = () =>
    VolumeManager.getVolume().then(
      ({ volume }) => {
        last ??= volume;
      },
      () => {},
    );
  void look();
  // Forgets the volume when the app goes to the background, because other apps may change it.
  const away = AppState.addEventListener('change', (state) => {
    isAway = state !== 'active';
    if (isAway) last = undefined;
    else void look();
  });
  const subscription = VolumeManager.addVolumeListener(({ volume, type = 'music' }) => {
    // An audio session that is reopened reports the current volume, although no key was pressed.
    if (type !== 'music' || volume === last) return;
    if (last !== undefined && !isAway) listener(volume > last ? 'UP' : 'DOWN');
    last = volume;
  });
  // iPhones report the volume only during an audio session. A camera's video ends the session when it stops, so this
  // opens it again.
  const timer = setTimeout(() => void VolumeManager.enable(), PICTURE_ENDS_MS);
  return () => {
    clearTimeout(timer);
    away.remove();
    subscription.remove();
  };
};
