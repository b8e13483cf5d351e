import { useState } from 'react';
import { useNewest } from '@/platform/views/useNewest';

type Handlers = Record<string, ((...given: never[]) => void) | undefined>;

/**
 * Handlers that stay the same and call the newest ones, so that new ones alone don't draw a component again. Their
 * names have to stay the same.
 */
export function useNewestHandlers<Named extends Handlers>(handlers: Named): Required<Named> {
  const newest = useNewest(handlers);
  const [stable] = useState(() => {
    const call =
      (name: string) =>
      (...given: never[]) =>
        newest.current[name]?.(...given);
    return Object.fromEntries(Object.keys(handlers).map((name) => [name, call(name)]));
  });
  return stable as Required<Named>;
}
