import type { AppStore } from '@/store/storeHandle';

/** Freezes the store's state after every change, so that code that mutates it throws an error. */
export function freezeStoreRecords(store: AppStore): void {
  const freezeState = () => freeze(store.getState());
  freezeState();
  store.subscribe(freezeState);
}

function freeze(value: unknown): void {
  if (typeof value !== 'object' || value === null || Object.isFrozen(value)) return;
  if (!Array.isArray(value) && Object.getPrototypeOf(value) !== Object.prototype) return;
  Object.freeze(value);
  for (const part of Object.values(value)) freeze(part);
}
