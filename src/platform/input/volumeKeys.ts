import { VolumeManager } from 'react-native-volume-manager';
import type { OnVolumeKey } from './volumeKeys.types';

/** Phones tell their new volume, not which key made it. */
export const onVolumeKey: OnVolumeKey = (listener) => {
  let last: number | undefined;
  VolumeManager.getVolume().then(
    ({ volume }) => {
      last ??= volume;
    },
    () => {},
  );
  const subscription = VolumeManager.addVolumeListener(({ volume, type = 'music' }) => {
    if (type !== 'music') return;
    if (last !== undefined) listener(volume > last ? 'UP' : 'DOWN');
    last = volume;
  });
  return () => subscription.remove();
};
