import { useCallback, useEffect, useRef, useState } from 'react';
import { isOk } from '@/handles/feedback';
import type { ApiResult } from '@/store/types';

export interface LibraryResult<Entry> {
  /** Undefined until the library responds, and empty if the request fails. */
  entries?: readonly Entry[];
  load: () => void;
}

/** Loads entries of the code library when the screen opens. `load` requests them again. */
export function useCodeLibrary<Entry>(ask: () => Promise<ApiResult>): LibraryResult<Entry> {
  const [entries, setEntries] = useState<readonly Entry[]>();
  const first = useRef(ask);
  const load = useCallback(() => {
    const take = (answer: ApiResult) =>
      setEntries(isOk(answer) && Array.isArray(answer.data) ? answer.data : []);
    setEntries(undefined);
    first.current().then(take, () => take({ success: false }));
  }, []);
  useEffect(load, [load]);
  return { entries, load };
}
