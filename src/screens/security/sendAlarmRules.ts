import { connection } from '@/connection';
import { hasSucceeded, runUnderVeil } from '@/handles/feedback';
import { disarmed } from '@/store/automations/alarmRules';
import { getListRuleSecurityDeviceSensor } from '@/store/selectors/homeConfigSelectors';
import type { AppStore } from '@/store/storeHandle';
import type { ApiResult, Id, RuleRecord } from '@/store/types';

/** Somebody else's change of the same rules has been reported by then. */
const OTHERS_REPORTED_MS = 10_000;

/** Takes the devices out of every alarm rule as it is now. All others stay armed. Resolves with whether that is so. */
export async function disarm(store: AppStore, devids: readonly Id[]): Promise<boolean> {
  const rules = getListRuleSecurityDeviceSensor(store.getState());
  const isDone = await sendAlarmRules(disarmed(rules, devids));
  if (isDone) keepDisarmed(store, devids, rules);
  return isDone;
}

/**
 * Who disarms another device of the same rule at the same moment sends the rule with these still in it. They are taken
 * out again then.
 */
function keepDisarmed(store: AppStore, devids: readonly Id[], before: readonly RuleRecord[]): void {
  const home = store.getState().homeStatus.current_home_id;
  const { gone, changed } = disarmed(before, devids);
  const left = new Set([...gone, ...changed.map(({ ruleid }) => ruleid)]);
  let seen = before;
  const look = () => {
    const rules = getListRuleSecurityDeviceSensor(store.getState());
    if (rules === seen || store.getState().homeStatus.current_home_id !== home) return;
    const news = rules.filter((rule) => left.has(rule.ruleid) && !seen.includes(rule));
    seen = rules;
    for (const send of requestsFor(disarmed(news, devids))) send().catch(() => {});
  };
  look();
  setTimeout(store.subscribe(look), OTHERS_REPORTED_MS);
}

interface AlarmChanges {
  gone: Id[];
  /** Also new ones. */
  changed: Partial<RuleRecord>[];
}

function requestsFor({ gone, changed }: AlarmChanges): (() => Promise<ApiResult>)[] {
  return [
    ...(gone.length > 0 ? [() => connection.deleteRules(gone)] : []),
    ...(changed.length > 0 ? [() => connection.addOrEditRule(changed)] : []),
  ];
}

export async function sendAlarmRules(changes: AlarmChanges): Promise<boolean> {
  const requests = requestsFor(changes);
  if (requests.length === 0) return true;
  const sendAll = async () => {
    const answers = await Promise.all(requests.map((send) => send()));
    return answers.find(({ success }) => !success) ?? answers[0];
  };
  return (await runUnderVeil(sendAll, { isDone: hasSucceeded })).isDone;
}
