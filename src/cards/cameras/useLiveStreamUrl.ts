import { useState } from 'react';
import { getUrl } from '@/devices/cameras/cameraUrl';
import type { CameraRecord } from '@/store/types';

/**
 * Returns the address of a camera's live stream: at first the local one, after `tryRemoteAddress` the remote one. When
 * `camera` changes, the local address is used again and `playerKey` increases. Pass `playerKey` to the player as its
 * `key`, so that each camera gets a new player.
 */
export function useLiveStreamUrl(camera: CameraRecord | undefined) {
  const [stream, setStream] = useState({ camera, isRemote: false, playerKey: 0 });
  if (stream.camera !== camera) setStream({ camera, isRemote: false, playerKey: stream.playerKey + 1 });
  return {
    address: getUrl(camera, undefined, stream.isRemote ? 'remote' : undefined),
    playerKey: stream.playerKey,
    tryRemoteAddress: () => setStream((latest) => ({ ...latest, isRemote: true })),
  };
}
