import { useCallback, useEffect, useRef, useState } from 'react';
import { isOk } from '@/handles/feedback';
import type { ApiResult } from '@/store/types';

export interface LibraryResult<Entry> {
  /** Undefined until the library responds, and empty if the request fails. */
  entries?: readonly Entry[];
  load: () => void;
}

/** Loads entries of the IR code library when the screen opens. `load` requests them again. */
export function useCodeLibrary<Entry>(request: () => Promise<ApiResult>): LibraryResult<Entry> {
  const [entries, setEntries] = useState<readonly Entry[]>();
  const firstRequest = useRef(request);
  const load = useCallback(() => {
    const storeResponse = (response: ApiResult) =>
      setEntries(isOk(response) && Array.isArray(response.data) ? response.data : []);
    setEntries(undefined);
    firstRequest.current().then(storeResponse, () => storeResponse({ success: false }));
  }, []);
  useEffect(load, [load]);
  return { entries, load };
}
