import { getStore } from '@/store/storeHandle';

/** Calls `callback` whenever the user switches homes. The screens that are open then belong to the previous home. */
export function onHomeChange(callback: () => void): () => void {
  const store = getStore();
  const openHome = () => store?.getState().config.current_home_id;
  let last = openHome();
  return (
    store?.subscribe(() => {
      if (openHome() === last) return;
      last = openHome();
      callback();
    }) ?? (() => {})
  );
}
