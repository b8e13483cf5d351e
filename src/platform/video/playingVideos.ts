import { useEffect } from 'react';

let playingCount = 0;
const stopListeners = new Set<() => void>();

export const isVideoPlaying = (): boolean => playingCount > 0;

/** Makes `isVideoPlaying` return true while `isPlaying` is true. */
export function usePlayingVideo(isPlaying: boolean): void {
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
