import isEqual from 'fast-deep-equal';
import { useState } from 'react';

/**
 * Whether an editor's value differs from the one it opened with. "Done" may stay enabled after the user has undone a
 * change, but leaving then loses nothing, so the app needn't ask.
 */
export function useHasChanged(value: unknown): boolean {
  const [first] = useState(() => value);
  return !isEqual(value, first);
}
