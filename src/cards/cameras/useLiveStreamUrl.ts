import { useState } from 'react';
import { getUrl } from '@/devices/cameras/cameraUrl';
import type { CameraRecord } from '@/store/types';

/**
 * Returns the address of a camera's live stream: at first the local one, after `tryRemoteAddress` the remote one, and
 * after `tryLocalAddress` the local one again. When the local address changes, it is used again and `playerKey`
 * increases. Pass `playerKey` to the player as its `key`, so that each camera gets a new player. A new record of the same
 * camera doesn't restart the stream.
 */
export function useLiveStreamUrl(camera: CameraRecord | undefined) {
  const localAddress = getUrl(camera);
  const [stream, setStream] = useState({ localAddress, isRemote: false, playerKey: 0 });
  if (stream.localAddress !== localAddress)
    setStream({ localAddress, isRemote: false, playerKey: stream.playerKey + 1 });
  return {
    address: stream.isRemote ? getUrl(camera, undefined, 'remote') : localAddress,
    playerKey: stream.playerKey,
    tryRemoteAddress: () => setStream((latest) => ({ ...latest, isRemote: true })),
    tryLocalAddress: () => setStream((latest) => ({ ...latest, isRemote: false })),
  };
}
