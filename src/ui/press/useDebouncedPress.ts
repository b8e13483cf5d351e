import { useEffect, useRef } from 'react';
import { AppState } from 'react-native';
import { navigation } from '@/handles/navigation';
import { device } from '@/platform/device';
import { blockPresses } from '@/platform/input/blockPresses';
import { onHardwareBack } from '@/platform/input/hardwareBack';
import { useLatestRef } from '@/platform/views/useLatestRef';

/** Value of `pauseMs` for pages that react slowly on Android. */
export const SLOW_PAGE_DEBOUNCE_MS = device.platform === 'android' ? 500 : 300;

/**
 * Returns a debounced press handler, for example for "Done": several quick presses call `action` once, after `pauseMs`.
 * If the user presses the back button or leaves the app before that, `action` is called at once, because it would
 * otherwise be lost. Most actions close the page in front, so `action` isn't called if another page is in front by then.
 */
export function useDebouncedPress(action: () => void, pauseMs = 300): () => void {
  const latest = useLatestRef(action);
  const stopWaiting = useRef(() => {});
  useEffect(() => () => stopWaiting.current(), []);
  return () => {
    stopWaiting.current();
    blockPresses(pauseMs);
    const key = navigation.currentKey();
    const run = () => {
      stopWaiting.current();
      if (navigation.currentKey() === key) latest.current();
    };
    const timer = setTimeout(run, pauseMs);
    const appState = AppState.addEventListener('change', run);
    const stopListening = onHardwareBack(() => {
      run();
      return true;
    });
    stopWaiting.current = () => {
      clearTimeout(timer);
      appState.remove();
      stopListening();
    };
  };
}
