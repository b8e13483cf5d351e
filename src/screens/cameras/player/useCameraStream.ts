import { useEffect, useRef, useState } from 'react';
import { getUrl, type PlaybackStart } from '@/devices/cameras/cameraUrl';
import type { CameraRecord } from '@/store/types';

const ASKS_AGAIN_AFTER_MS = 500;

/** What plays of a camera: its live picture, or a recording. */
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
    /** The first recording is asked for twice: the camera may still be busy with its live picture. */
    playFrom(start: PlaybackStart) {
      clearTimeout(asksAgain.current);
      showRecording(start);
      if (!hasPlayed.current) asksAgain.current = setTimeout(() => showRecording(start), ASKS_AGAIN_AFTER_MS);
      hasPlayed.current = true;
    },
    /** The stream has failed or is over: once, the live picture is tried from outside the home. */
    tryOutside: () =>
      setStream((now) =>
        now.isOutside ? now : { ...now, address: getUrl(camera, undefined, 'remote'), isOutside: true },
      ),
  };
}
