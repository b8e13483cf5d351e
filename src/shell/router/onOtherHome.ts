import { getStore } from '@/store/storeHandle';

/** Calls back whenever another home becomes the open one. What was open on screen belongs to the last one. */
export function onOtherHome(callback: () => void): () => void {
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
