import { useState } from 'react';
import { getUrl } from '@/devices/cameras/cameraUrl';
import type { CameraRecord } from '@/store/types';

/**
 * Where to get a camera's live picture: at home first, from outside once that has failed. Another record begins anew;
 * `start` tells one beginning from the next.
 */
export function useLiveAddress(camera: CameraRecord | undefined) {
  const [shown, setShown] = useState({ camera, isOutside: false, start: 0 });
  if (shown.camera !== camera) setShown({ camera, isOutside: false, start: shown.start + 1 });
  return {
    address: getUrl(camera, undefined, shown.isOutside ? 'remote' : undefined),
    start: shown.start,
    tryOutside: () => setShown((latest) => ({ ...latest, isOutside: true })),
  };
}
