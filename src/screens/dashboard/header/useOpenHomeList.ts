import { useCallback, useRef } from 'react';
import { global } from '@/handles/global';
import { navigation } from '@/handles/navigation';

const MIN_INTERVAL_MS = 700;

/** Returns a function that opens the list of homes. It ignores a second press while the list slides in. */
export function useOpenHomeList(): () => void {
  const openedAt = useRef(Number.NEGATIVE_INFINITY);
  return useCallback(() => {
    const now = performance.now();
    if (now - openedAt.current < MIN_INTERVAL_MS) return;
    openedAt.current = now;
    if (global.camera?.isShow()) global.camera.hide();
    navigation.open('listHome', { backToMain: true });
  }, []);
}
