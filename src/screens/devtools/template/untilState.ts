import type { AppStore } from '@/store/storeHandle';

/** Resolves with whether the store came to hold it in time. An error of the question ends the wait, too. */
export function untilState(store: AppStore, isThere: () => boolean, timeoutMs: number): Promise<boolean> {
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
