import type { AppStore } from '@/store/storeHandle';

/** What the store holds is shared by all: from now on, whoever changes it in place gets an error. */
export function guardRecords(store: AppStore): void {
  const guard = () => freeze(store.getState());
  guard();
  store.subscribe(guard);
}

function freeze(value: unknown): void {
  if (typeof value !== 'object' || value === null || Object.isFrozen(value)) return;
  if (!Array.isArray(value) && Object.getPrototypeOf(value) !== Object.prototype) return;
  Object.freeze(value);
  for (const part of Object.values(value)) freeze(part);
}
