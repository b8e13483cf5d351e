import { useState } from 'react';
import { useLatestRef } from '@/platform/views/useLatestRef';

type Handlers = Record<string, ((...given: never[]) => void) | undefined>;

/**
 * Returns handlers that never change and call the latest `handlers`, so that new ones alone don't cause a re-render.
 * The names in `handlers` must stay the same.
 */
export function useStableHandlers<Named extends Handlers>(handlers: Named): Required<Named> {
  const newest = useLatestRef(handlers);
  const [stable] = useState(() => {
    const call =
      (name: string) =>
      (...given: never[]) =>
        newest.current[name]?.(...given);
    return Object.fromEntries(Object.keys(handlers).map((name) => [name, call(name)]));
  });
  return stable as Required<Named>;
}
