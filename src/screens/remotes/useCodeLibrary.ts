import { useEffect, useRef, useState } from 'react';
import { isOk } from '@/handles/feedback';
import type { ApiResult } from '@/store/types';

/** What the library answers when the screen opens: undefined until then, nothing when it fails. */
export function useCodeLibrary<Entry>(ask: () => Promise<ApiResult>): readonly Entry[] | undefined {
  const [entries, setEntries] = useState<readonly Entry[]>();
  const first = useRef(ask);
  useEffect(() => {
    let isOpen = true;
    const take = (answer: ApiResult) => {
      if (isOpen) setEntries(isOk(answer) && Array.isArray(answer.data) ? answer.data : []);
    };
    first.current().then(take, () => take({ success: false }));
    return () => {
      isOpen = false;
    };
  }, []);
  return entries;
}
