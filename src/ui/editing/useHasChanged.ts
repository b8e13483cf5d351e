import isEqual from 'fast-deep-equal';
import { useState } from 'react';

/**
 * Whether an editor's value differs from the one it opened with. Editors pass the result as `isUnsaved`, so that the
 * app doesn't ask about changes that the user has undone.
 */
export function useHasChanged(value: unknown): boolean {
  const [first] = useState(() => value);
  return !isEqual(value, first);
}
