import isEqual from 'fast-deep-equal';
import { useState } from 'react';
import { connection } from '@/connection';
import { hasSucceeded, runWithLoading } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { normaliseAutomation } from '@/store/automations/ruleForm';
import { createRecordMatcher } from '@/store/edits/createRecordMatcher';
import { useAppStore } from '@/store/hooks';
import type { Id, RuleRecord } from '@/store/types';

const hasSameContent = (a: Partial<RuleRecord>, b: Partial<RuleRecord>): boolean =>
  isEqual([a.type, a.name, a.in, a.out], [b.type, b.name, b.in, b.out]);

/**
 * Returns a function that saves an editor's record; `opened` is the record before the edits. The editor closes on
 * success, or if the home no longer has the record. After any other failure it stays open with all edits.
 */
export function useSaveAutomation() {
  const store = useAppStore();
  const [withIds] = useState(() => createRecordMatcher(store, 'rules', hasSameContent));

  return async (
    record: Partial<RuleRecord>,
    opened: Partial<RuleRecord> | undefined,
    { added, edited }: { added: string; edited: string },
  ): Promise<boolean> => {
    const request = () => connection.addOrEditRule(withIds([record]), opened, normaliseAutomation);
    const { isDone, canClose } = await runWithLoading(request, {
      done: record.ruleid === undefined ? added : edited,
      isDone: hasSucceeded,
    });
    if (canClose) navigation.back();
    return isDone;
  };
}

/** Deletes the scene, rule or schedule that is open in an editor, then closes the editor. */
export async function deleteAutomation(ruleid: Id, successText: string): Promise<boolean> {
  const { isDone } = await runWithLoading(() => connection.deleteRules([ruleid]), {
    done: successText,
    isDone: hasSucceeded,
  });
  if (isDone) navigation.back();
  return isDone;
}
