import { useEffect, useRef, useState } from 'react';
import { getUrl, type PlaybackStart } from '@/devices/cameras/cameraUrl';
import type { CameraRecord } from '@/store/types';

const ASKS_AGAIN_AFTER_MS = 500;

/** Returns the address of the live stream or of a recording, and functions that switch between them. */
export function useCameraStream(camera: CameraRecord | undefined) {
  const [{ address, isLive }, setStream] = useState(() => ({
    address: getUrl(camera),
    isLive: true,
    isOutside: false,
  }));
  const asksAgain = useRef<ReturnType<typeof setTimeout>>(undefined);
  const hasPlayed = useRef(false);
  useEffect(() => () => clearTimeout(asksAgain.current), []);

  const sideOf = (outside: boolean) => (outside ? 'remote' : undefined);
  const showLive = () => {
    clearTimeout(asksAgain.current);
    setStream((now) => ({ ...now, address: getUrl(camera, undefined, sideOf(now.isOutside)), isLive: true }));
  };
  const showRecording = (start: PlaybackStart) =>
    setStream((now) => ({ ...now, address: getUrl(camera, start, sideOf(now.isOutside)), isLive: false }));

  return {
    address,
    isLive,
    showLive,
    /** Plays a recording. Requests the first one twice, because the camera may still be busy with its live stream. */
    playFrom(start: PlaybackStart) {
      clearTimeout(asksAgain.current);
      showRecording(start);
      if (!hasPlayed.current) asksAgain.current = setTimeout(() => showRecording(start), ASKS_AGAIN_AFTER_MS);
      hasPlayed.current = true;
    },
    /** Call it when the stream has failed or ended. Switches once, to the live stream of the external address. */
    tryOutside: () =>
      setStream((now) =>
        now.isOutside ? now : { ...now, address: getUrl(camera, undefined, 'remote'), isOutside: true },
      ),
  };
}
