import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { useEffect, useId } from 'react';

/** Keeps the phone's screen from turning off while `isOn` is true. */
export function useScreenOn(isOn = true): void {
  const id = useId();
  useEffect(() => {
    if (!isOn) return;
    // Fails while the app is in the background, and in some browsers.
    activateKeepAwakeAsync(id).catch(() => {});
    return () => void deactivateKeepAwake(id).catch(() => {});
  }, [isOn, id]);
}
