import type { AppStore } from '@/store/storeHandle';

/** Resolves to whether `isThere` returned true before the timeout. Rejects if it throws. */
export function waitForState(store: AppStore, isThere: () => boolean, timeoutMs: number): Promise<boolean> {
  return new Promise((resolve, reject) => {
    const end = (act: () => void) => {
      clearTimeout(timer);
      unsubscribe();
      act();
    };
    const look = () => {
      try {
        if (isThere()) end(() => resolve(true));
      } catch (error) {
        end(() => reject(error));
      }
    };
    const timer = setTimeout(() => end(() => resolve(false)), timeoutMs);
    const unsubscribe = store.subscribe(look);
    look();
  });
}
