import isEqual from 'fast-deep-equal';
import { useCallback, useState } from 'react';
import { mergeEdits } from '@/store/edits/mergeEdits';

/**
 * The edited copy of a record. If the record changes while the user edits it, unedited fields take the new values, and
 * edited fields keep the user's. `opened` is the record that the edits are based on. Pass it along with the new record
 * when saving.
 */
export function useDraft<Opened extends object | undefined, Draft extends object>(
  record: Opened,
  toDraft: (record: Opened) => Draft,
) {
  const [state, setState] = useState(() => {
    const draft = toDraft(record);
    return { record, opened: record, original: draft, draft };
  });
  if (record !== state.record) {
    const original = toDraft(record);
    const draft = mergeEdits(state.original, state.draft, original);
    setState({ record, opened: record, original, draft });
  }
  const setDraft = useCallback(
    (edit: (last: Draft) => Draft) => setState((last) => ({ ...last, draft: edit(last.draft) })),
    [],
  );
  /** Call this after saving, if the editor stays open. Later edits are then based on the saved values. */
  const markSaved = (saved: Draft) =>
    setState((last) => ({ ...last, opened: { ...last.opened, ...saved }, original: saved }));
  const { draft, original, opened } = state;
  return { draft, opened, hasChanged: draft !== original && !isEqual(draft, original), setDraft, markSaved };
}
