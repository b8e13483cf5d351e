import isEqual from 'fast-deep-equal';
import { useCallback, useState } from 'react';
import { mergeEdits } from '@/store/edits/mergeEdits';

/**
 * The edited copy of a record. If the record changes meanwhile, fields that the user hasn't edited take the new values,
 * and edited ones keep the user's. `opened` is the record that the edits are based on, for sending them.
 */
export function useDraft<Opened extends object | undefined, Draft extends object>(
  record: Opened,
  open: (record: Opened) => Draft,
) {
  const [state, setState] = useState(() => {
    const draft = open(record);
    return { record, opened: record, untouched: draft, draft };
  });
  if (record !== state.record) {
    const untouched = open(record);
    const draft = mergeEdits(state.untouched, state.draft, untouched);
    setState({ record, opened: record, untouched, draft });
  }
  const setDraft = useCallback(
    (edit: (last: Draft) => Draft) => setState((last) => ({ ...last, draft: edit(last.draft) })),
    [],
  );
  /** Call this after saving, if the editor stays open. Later edits are then based on the saved values. */
  const keep = (saved: Draft) =>
    setState((last) => ({ ...last, opened: { ...last.opened, ...saved }, untouched: saved }));
  const { draft, untouched, opened } = state;
  return { draft, opened, hasChanged: draft !== untouched && !isEqual(draft, untouched), setDraft, keep };
}
