import { connection } from '@/connection';
import { hasSucceeded, runUnderVeil } from '@/handles/feedback';
import { disarmed } from '@/store/automations/alarmRules';
import { getListRuleSecurityDeviceSensor } from '@/store/selectors/homeConfigSelectors';
import type { AppStore } from '@/store/storeHandle';
import type { ApiResult, Id, RuleRecord } from '@/store/types';

/** Takes the devices out of every alarm rule as it is now. All others stay armed. Resolves with whether that is so. */
export const disarm = (store: AppStore, devids: readonly Id[]): Promise<boolean> =>
  sendAlarmRules(disarmed(getListRuleSecurityDeviceSensor(store.getState()), devids));

interface AlarmChanges {
  gone: Id[];
  /** Also new ones. */
  changed: Partial<RuleRecord>[];
}

export async function sendAlarmRules({ gone, changed }: AlarmChanges): Promise<boolean> {
  const requests: (() => Promise<ApiResult>)[] = [];
  if (gone.length > 0) requests.push(() => connection.deleteRules(gone));
  if (changed.length > 0) requests.push(() => connection.addOrEditRule(changed));
  if (requests.length === 0) return true;
  const sendAll = async () => {
    const answers = await Promise.all(requests.map((send) => send()));
    return answers.find(({ success }) => !success) ?? answers[0];
  };
  return (await runUnderVeil(sendAll, { isDone: hasSucceeded })).isDone;
}
