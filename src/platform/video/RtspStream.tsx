import { useEffect, useRef } from 'react';
import { AppState, Platform, StyleSheet } from 'react-native';
import VLCPlayer from 'react-native-vlc-media-player/VLCPlayer';
import type { RtspStreamProps } from './RtspStream.types';

export const canPlayRtsp = true;

/** By itself the player would write addresses into the phone's log. On iPhones it takes a change to it: see `patches`. */
const OPTIONS = ['--verbose=-1', '--rtsp-tcp'];

/** The picture of a camera, as large as its parent. */
export function RtspStream({ address, isPaused, onPlaying, onError, onEnd, onInterrupted }: RtspStreamProps) {
  // After an error the player also tells that it has stopped.
  const isOver = useRef(false);
  const finish = (report: () => void) => {
    if (isOver.current) return;
    isOver.current = true;
    report();
  };
  useEffect(() => {
    // Android pauses the player together with the app. Going on, it would show what the camera saw meanwhile.
    if (Platform.OS !== 'android' || isPaused) return;
    const listener = AppState.addEventListener('change', (state) => {
      if (state === 'active') finish(onInterrupted);
    });
    return () => listener.remove();
  });
  return (
    <VLCPlayer
      // A new record each time: the player writes into it, which React forbids for one that was drawn before.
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
