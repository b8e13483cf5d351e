import { useEffect } from 'react';
import { useScreenOn } from '../phone/useScreenOn';

let playingCount = 0;
const stopListeners = new Set<() => void>();

export const isVideoPlaying = (): boolean => playingCount > 0;

/** Makes `isVideoPlaying` return true while `isPlaying` is true, and keeps the screen on. */
export function usePlayingVideo(isPlaying: boolean): void {
  useScreenOn(isPlaying);
  useEffect(() => {
    if (!isPlaying) return;
    playingCount += 1;
    return () => {
      playingCount -= 1;
      for (const listener of stopListeners) listener();
    };
  }, [isPlaying]);
}

/** Calls the listener whenever a video stops, until the returned function is called. */
export function onVideoStop(listener: () => void): () => void {
  stopListeners.add(listener);
  return () => void stopListeners.delete(listener);
}
