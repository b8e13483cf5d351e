import isEqual from 'fast-deep-equal';
import { type Dispatch, type SetStateAction, useState } from 'react';

/** What an editor holds, and whether it differs from what the editor opened with. */
export function useDraft<Draft>(
  first: Draft | (() => Draft),
): [Draft, Dispatch<SetStateAction<Draft>>, hasChanged: boolean] {
  const [draft, setDraft] = useState(first);
  const [opened] = useState(draft);
  return [draft, setDraft, draft !== opened && !isEqual(draft, opened)];
}
