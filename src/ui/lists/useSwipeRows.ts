import { useRef } from 'react';
import type { SmartSwipeRowHandle } from '../rows/SmartSwipeRow';

const CLOSED = { index: 1 };

/** Keeps at most one row of a list open. */
export function useSwipeRows() {
  const rows = useRef(new Map<string, SmartSwipeRowHandle | null>()).current;
  const open = useRef<string>(undefined);
  const close = () => {
    if (open.current !== undefined) rows.get(open.current)?.row.snapTo(CLOSED);
    open.current = undefined;
  };
  return {
    close,
    /** Returns the props of the row with this key. */
    row: (key: string) => ({
      ref: (handle: SmartSwipeRowHandle | null) => {
        if (handle) rows.set(key, handle);
        else rows.delete(key);
      },
      onDrag() {
        if (open.current !== key) close();
        open.current = key;
      },
    }),
  };
}
