import isEqual from 'fast-deep-equal';
import { useState } from 'react';
import { connection } from '@/connection';
import { hasSucceeded, runUnderVeil } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { deepCopy } from '@/store/automations/ruleForm';
import { withSent } from '@/store/automations/sentRules';
import { useAppStore } from '@/store/hooks';
import { listRuleSelector } from '@/store/selectors/homeConfigSelectors';
import { newRecords } from '@/store/services/newRecords';
import type { Id, RuleRecord } from '@/store/types';

const hasSameContent = (a: Partial<RuleRecord>, b: Partial<RuleRecord>): boolean =>
  isEqual([a.type, a.name, a.in, a.out], [b.type, b.name, b.in, b.out]);

/** How an editor sends its record. It closes once the hub has it, and stays open with all edits when that fails. */
export function useSaving(): (
  record: Partial<RuleRecord>,
  texts: { added: string; edited: string },
) => Promise<boolean> {
  const store = useAppStore();
  const readRules = () => listRuleSelector(store.getState());
  const [withIds] = useState(() => newRecords(store, 'rules', hasSameContent));

  return async (record, { added, edited }) => {
    const isNew = record.ruleid === undefined;
    const [{ ruleid }] = withIds([record]);
    const held = readRules().find((rule) => rule.ruleid === ruleid);
    // No editor shows whether its record is in use, or has gone off. Both may have changed since it was opened.
    const { enable, active } = held ? withSent(held) : record;
    const newest = deepCopy({ ...record, ruleid, enable, active });
    const { isDone } = await runUnderVeil(() => connection.addOrEditRule([newest]), {
      done: isNew ? added : edited,
      isDone: hasSucceeded,
    });
    if (isDone) navigation.back();
    return isDone;
  };
}

/** Deletes the record of an editor, and closes it. */
export async function remove(ruleid: Id, done: string): Promise<boolean> {
  const { isDone } = await runUnderVeil(() => connection.deleteRules([ruleid]), {
    done,
    isDone: hasSucceeded,
  });
  if (isDone) navigation.back();
  return isDone;
}
