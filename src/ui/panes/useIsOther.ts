import isEqual from 'fast-deep-equal';
import { useState } from 'react';

/**
 * Whether what an editor would hand on is other than when it opened. Its "Done" may stay lit once something was
 * touched; who has changed it back loses nothing, and isn't asked.
 */
export function useIsOther(value: unknown): boolean {
  const [first] = useState(() => value);
  return !isEqual(value, first);
}
