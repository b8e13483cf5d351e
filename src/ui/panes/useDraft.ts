import isEqual from 'fast-deep-equal';
import { useCallback, useState } from 'react';
import { withEdits } from '@/store/edits/withEdits';

/**
 * What an editor works on. Others may change its record meanwhile: then what the user has left alone follows, and what
 * the user has changed stays. `opened` is the record that the changes were made to, for whoever sends them.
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
    const draft = withEdits(state.untouched, state.draft, untouched);
    setState({ record, opened: record, untouched, draft });
  }
  const setDraft = useCallback(
    (edit: (last: Draft) => Draft) => setState((last) => ({ ...last, draft: edit(last.draft) })),
    [],
  );
  /** For an editor that stays open: the next changes are made to what was saved. */
  const keep = (saved: Draft) =>
    setState((last) => ({ ...last, opened: { ...last.opened, ...saved }, untouched: saved }));
  const { draft, untouched, opened } = state;
  return { draft, opened, hasChanged: draft !== untouched && !isEqual(draft, untouched), setDraft, keep };
}
