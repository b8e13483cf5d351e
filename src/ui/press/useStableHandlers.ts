import { useState } from 'react';
import { useLatestRef } from '@/platform/views/useLatestRef';

type Handlers = Record<string, ((...args: never[]) => void) | undefined>;

/**
 * Returns handlers that call the latest `handlers` but never change themselves, so that they don't cause a re-render.
 * `handlers` must have the same keys each time.
 */
export function useStableHandlers<Named extends Handlers>(handlers: Named): Required<Named> {
  const latest = useLatestRef(handlers);
  const [stable] = useState(() => {
    const call =
      (name: string) =>
      (...args: never[]) =>
        latest.current[name]?.(...args);
    return Object.fromEntries(Object.keys(handlers).map((name) => [name, call(name)]));
  });
  return stable as Required<Named>;
}
