import type { AppStore } from '@/store/storeHandle';

/** Resolves to whether `isReached` returned true before the timeout. Rejects if it throws. */
export function waitForState(store: AppStore, isReached: () => boolean, timeoutMs: number): Promise<boolean> {
  return new Promise((resolve, reject) => {
    const end = (act: () => void) => {
      clearTimeout(timer);
      unsubscribe();
      act();
    };
    const check = () => {
      try {
        if (isReached()) end(() => resolve(true));
      } catch (error) {
        end(() => reject(error));
      }
    };
    const timer = setTimeout(() => end(() => resolve(false)), timeoutMs);
    const unsubscribe = store.subscribe(check);
    check();
  });
}
