import { useEffect, useRef, useState } from 'react';
import { getUrl, type PlaybackStart } from '@/devices/cameras/cameraUrl';
import type { CameraRecord } from '@/store/types';

const REPEAT_DELAY_MS = 500;

/** Returns the address of the live stream or of a recording, and functions that switch between them. */
export function useCameraStream(camera: CameraRecord | undefined) {
  const [{ address, isLive }, setStream] = useState(() => ({
    address: getUrl(camera),
    isLive: true,
    isExternal: false,
  }));
  const repeatTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const hasPlayed = useRef(false);
  useEffect(() => () => clearTimeout(repeatTimer.current), []);

  const getSide = (isExternal: boolean) => (isExternal ? 'remote' : undefined);
  const showLive = () => {
    clearTimeout(repeatTimer.current);
    setStream((latest) => ({
      ...latest,
      address: getUrl(camera, undefined, getSide(latest.isExternal)),
      isLive: true,
    }));
  };
  const showRecording = (start: PlaybackStart) =>
    setStream((latest) => ({
      ...latest,
      address: getUrl(camera, start, getSide(latest.isExternal)),
      isLive: false,
    }));

  return {
    address,
    isLive,
    showLive,
    /** Plays a recording. Requests the first recording twice, because the camera may still be sending live video. */
    playFrom(start: PlaybackStart) {
      clearTimeout(repeatTimer.current);
      showRecording(start);
      if (!hasPlayed.current) repeatTimer.current = setTimeout(() => showRecording(start), REPEAT_DELAY_MS);
      hasPlayed.current = true;
    },
    /** Switches to the external live stream after a stream has failed or ended. Further calls do nothing. */
    tryExternalStream: () =>
      setStream((latest) =>
        latest.isExternal
          ? latest
          : { ...latest, address: getUrl(camera, undefined, 'remote'), isExternal: true },
      ),
    /** Returns to the local live stream after the external one has failed too. Doesn't replace a recording. */
    tryLocalStream: () =>
      setStream((latest) =>
        latest.address === getUrl(camera, undefined, 'remote')
          ? { address: getUrl(camera), isLive: true, isExternal: false }
          : latest,
      ),
  };
}
