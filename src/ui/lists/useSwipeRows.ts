import { useRef } from 'react';
import type { SmartSwipeRowHandle } from '../rows/SmartSwipeRow';

const CLOSED = { index: 1 };

/** Keeps at most one row of a list open. */
export function useSwipeRows() {
  const rows = useRef(new Map<string, SmartSwipeRowHandle | null>()).current;
  const openKey = useRef<string>(undefined);
  const close = () => {
    if (openKey.current !== undefined) rows.get(openKey.current)?.row.snapTo(CLOSED);
    openKey.current = undefined;
  };
  return {
    close,
    getRowProps: (key: string) => ({
      ref: (handle: SmartSwipeRowHandle | null) => {
        if (handle) rows.set(key, handle);
        else rows.delete(key);
      },
      onDrag() {
        if (openKey.current !== key) close();
        openKey.current = key;
      },
    }),
  };
}
