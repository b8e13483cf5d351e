import { useEffect, useRef } from 'react';
import { AppState, StyleSheet } from 'react-native';
import VLCPlayer from 'react-native-vlc-media-player/VLCPlayer';
import type { RtspStreamProps } from './RtspStream.types';

export const canPlayRtsp = true;

/**
 * `--verbose=-1` keeps the player from logging addresses, which contain passwords. On iPhones it works only with the
 * player's patch in `patches`.
 */
const OPTIONS = ['--verbose=-1', '--rtsp-tcp'];

/** Live picture of a camera, filling its parent. */
export function RtspStream({ address, isPaused, onPlaying, onError, onEnd, onInterrupted }: RtspStreamProps) {
  // Whether the end of the stream has been reported. After an error the player also reports that it has stopped.
  const hasEnded = useRef(false);
  const finish = (report: () => void) => {
    if (hasEnded.current) return;
    hasEnded.current = true;
    report();
  };
  const wasInBackground = useRef(false);
  useEffect(() => {
    // Android pauses the player while the app is in the background. Afterwards the player would continue with old
    // video. On iPhones it has lost its connection by then, and would show a still picture for ten seconds.
    if (isPaused) return;
    const listener = AppState.addEventListener('change', (state) => {
      if (state === 'active' && wasInBackground.current) finish(onInterrupted);
      wasInBackground.current = state === 'background';
    });
    return () => listener.remove();
  });
  return (
    <VLCPlayer
      // The player writes to this object on each render. In development React Native freezes rendered objects, so each
      // render needs a new one.
      source={{ uri: address, initType: 2, initOptions: [...OPTIONS] }}
      paused={isPaused}
      onPlaying={() => onPlaying()}
      onError={() => finish(onError)}
      onEnd={() => finish(onEnd)}
      onStopped={() => finish(onEnd)}
      style={StyleSheet.absoluteFill}
    />
  );
}
