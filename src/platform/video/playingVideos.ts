import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { useEffect, useId } from 'react';

let playingCount = 0;
const stopListeners = new Set<() => void>();

export const isVideoPlaying = (): boolean => playingCount > 0;

/** Makes `isVideoPlaying` return true while `isPlaying` is true, and keeps the screen on. */
export function usePlayingVideo(isPlaying: boolean): void {
  const id = useId();
  useEffect(() => {
    if (!isPlaying) return;
    playingCount += 1;
    activateKeepAwakeAsync(id).catch(() => {});
    return () => {
      deactivateKeepAwake(id).catch(() => {});
      playingCount -= 1;
      for (const listener of stopListeners) listener();
    };
  }, [isPlaying, id]);
}

/** Calls the listener whenever a video stops, until the returned function is called. */
export function onVideoStop(listener: () => void): () => void {
  stopListeners.add(listener);
  return () => void stopListeners.delete(listener);
}
