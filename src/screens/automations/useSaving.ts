import isEqual from 'fast-deep-equal';
import { useState } from 'react';
import { connection } from '@/connection';
import { hasSucceeded, runUnderVeil } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { plainAutomation } from '@/store/automations/ruleForm';
import { newRecords } from '@/store/edits/newRecords';
import { useAppStore } from '@/store/hooks';
import type { Id, RuleRecord } from '@/store/types';

const hasSameContent = (a: Partial<RuleRecord>, b: Partial<RuleRecord>): boolean =>
  isEqual([a.type, a.name, a.in, a.out], [b.type, b.name, b.in, b.out]);

/**
 * Returns a function that saves an editor's record; `opened` is the record before the edits. The editor closes on
 * success, or if the home no longer has the record. After any other failure it stays open with all edits.
 */
export function useSaving() {
  const store = useAppStore();
  const [withIds] = useState(() => newRecords(store, 'rules', hasSameContent));

  return async (
    record: Partial<RuleRecord>,
    opened: Partial<RuleRecord> | undefined,
    { added, edited }: { added: string; edited: string },
  ): Promise<boolean> => {
    const request = () => connection.addOrEditRule(withIds([record]), opened, plainAutomation);
    const { isDone, isOver } = await runUnderVeil(request, {
      done: record.ruleid === undefined ? added : edited,
      isDone: hasSucceeded,
    });
    if (isOver) navigation.back();
    return isDone;
  };
}

/** Deletes an editor's record, then closes the editor. */
export async function remove(ruleid: Id, done: string): Promise<boolean> {
  const { isDone } = await runUnderVeil(() => connection.deleteRules([ruleid]), {
    done,
    isDone: hasSucceeded,
  });
  if (isDone) navigation.back();
  return isDone;
}
