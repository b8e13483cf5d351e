import { useState } from 'react';
import { getUrl } from '@/devices/cameras/cameraUrl';
import type { CameraRecord } from '@/store/types';

/**
 * Returns the address of a camera's live stream: the local one, or the remote one after `tryOutside`. Another camera
 * record starts with the local address again and gets a new `start`, which serves as the player's `key`.
 */
export function useLiveStreamUrl(camera: CameraRecord | undefined) {
  const [shown, setShown] = useState({ camera, isOutside: false, start: 0 });
  if (shown.camera !== camera) setShown({ camera, isOutside: false, start: shown.start + 1 });
  return {
    address: getUrl(camera, undefined, shown.isOutside ? 'remote' : undefined),
    start: shown.start,
    tryOutside: () => setShown((latest) => ({ ...latest, isOutside: true })),
  };
}
