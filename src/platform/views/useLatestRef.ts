import { type RefObject, useInsertionEffect, useRef } from 'react';

/** Returns a ref to the value of the last render, for timers, listeners and gestures that outlive a render. */
export function useLatestRef<Value>(value: Value): Readonly<RefObject<Value>> {
  const latest = useRef(value);
  useInsertionEffect(() => {
    latest.current = value;
  });
  return latest;
}
