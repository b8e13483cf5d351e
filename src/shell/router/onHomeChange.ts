import { getStore } from '@/store/storeHandle';

/** Calls `callback` whenever the user switches homes, so that the previous home's screens can be closed. */
export function onHomeChange(callback: () => void): () => void {
  const store = getStore();
  const getHomeId = () => store?.getState().config.current_home_id;
  let lastHomeId = getHomeId();
  return (
    store?.subscribe(() => {
      if (getHomeId() === lastHomeId) return;
      lastHomeId = getHomeId();
      callback();
    }) ?? (() => {})
  );
}
