import { AppState } from 'react-native';
import { VolumeManager } from 'react-native-volume-manager';
import type { OnVolumeKey } from './volumeKeys.types';

/** A camera's picture that the user has just left is over by then. */
const PICTURE_ENDS_MS = 1500;

/** Phones tell their new volume, not which key made it. */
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
  // What was changed in other apps meanwhile says nothing of the next key.
  const away = AppState.addEventListener('change', (state) => {
    isAway = state !== 'active';
    if (isAway) last = undefined;
    else void look();
  });
  const subscription = VolumeManager.addVolumeListener(({ volume, type = 'music' }) => {
    // An audio session that opens again tells the volume that it finds, though nobody pressed a key.
    if (type !== 'music' || volume === last) return;
    if (last !== undefined && !isAway) listener(volume > last ? 'UP' : 'DOWN');
    last = volume;
  });
  // With its sound, a picture also ends the audio session without which iPhones tell nothing.
  const timer = setTimeout(() => void VolumeManager.enable(), PICTURE_ENDS_MS);
  return () => {
    clearTimeout(timer);
    away.remove();
    subscription.remove();
  };
};
