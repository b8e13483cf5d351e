import { type RefObject, useInsertionEffect, useRef } from 'react';

/** Holds what was given last, for what outlives a rendering: timers, listeners and gestures. */
export function useNewest<Value>(value: Value): Readonly<RefObject<Value>> {
  const newest = useRef(value);
  useInsertionEffect(() => {
    newest.current = value;
  });
  return newest;
}
