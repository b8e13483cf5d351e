import { connection } from '@/connection';
import { hasSucceeded, runWithLoading } from '@/handles/feedback';
import {
  type Alarm,
  createAlarmRule,
  getArmedDevids,
  getDisarmingChanges,
} from '@/store/automations/alarmRules';
import { areIdsUncertain, waitUntilReported, withSentChanges } from '@/store/edits/sentChanges';
import type { RootState } from '@/store/rootState';
import { getListRuleSecurityDeviceSensor } from '@/store/selectors/homeConfigSelectors';
import { findRecord } from '@/store/selectors/lookups';
import { canEditSelector } from '@/store/selectors/memberSelectors';
import type { AppStore } from '@/store/storeHandle';
import type { ApiResult, Id, RuleRecord } from '@/store/types';

/** Time within which another user's change to an alarm rule normally reaches the app. */
const MAX_REPORT_DELAY_MS = 10_000;

type Request = () => Promise<ApiResult>;

const getAlarmRules = (state: RootState) =>
  getListRuleSecurityDeviceSensor(withSentChanges(state, ['rules']));

/** Arms those devices that aren't armed yet. Resolves to whether this succeeded. */
export function arm(store: AppStore, alarm: Alarm): Promise<boolean> {
  return send(store, (rules) => {
    const armed = getArmedDevids(rules);
    const devices = alarm.devices.filter(({ devid }) => !armed.has(String(devid)));
    if (devices.length === 0) return [];
    // Removes the devices from disabled and silenced alarm rules. If such a rule became active again, each alarm would
    // be sent twice.
    const devids = devices.map(({ devid }) => devid);
    const ruleChanges = getRuleChanges(store, rules, devids);
    return createRequests(
      ruleChanges.deletedIds,
      [createAlarmRule({ ...alarm, devices }), ...ruleChanges.changed],
      rules,
    );
  });
}

/** Removes the devices from every alarm rule, while all others stay armed. Resolves to whether this succeeded. */
export async function disarm(store: AppStore, devids: readonly Id[]): Promise<boolean> {
  let before: RuleRecord[] = [];
  const isDone = await send(store, (rules) => {
    const { deletedIds, changed } = getRuleChanges(store, rules, devids);
    before = rules.filter(({ ruleid }) => changed.some((rule) => rule.ruleid === ruleid));
    return createRequests(deletedIds, changed, rules);
  });
  if (isDone && before.length > 0) keepDisarmed(store, devids, before);
  return isDone;
}

/**
 * Returns the rules to delete and to change when the devices are disarmed. A rule is deleted if no existing device
 * remains in it. A plain member's app doesn't know all devices of the home, so it assumes that they all exist.
 */
function getRuleChanges(store: AppStore, rules: readonly RuleRecord[], devids: readonly Id[]) {
  const state = store.getState();
  const canSeeAll = canEditSelector(state);
  const doesExist = (devid: Id) => !canSeeAll || !!findRecord('devices', state.homeConfig.devices, devid);
  return getDisarmingChanges(rules, devids, doesExist);
}

/**
 * Keeps the devices disarmed if another user disarms other devices of the same rule at the same moment. That user's app
 * sends the whole rule, which still contains the devices that were disarmed here. This function removes them again.
 *
 * If someone arms the devices on purpose, they stay armed, because an alarm too many is safer than one too few. Arming
 * creates a new rule, which may reuse the id of a deleted rule. A rule therefore counts as new if it was missing for a
 * while, if its name has changed, or if it has at least as many devices as before.
 */
function keepDisarmed(store: AppStore, devids: readonly Id[], before: readonly RuleRecord[]): void {
  let watchedRules = before;
  const isReducedRule = (rule: RuleRecord) =>
    watchedRules.some(
      ({ ruleid, name, in: watchedInput }) =>
        ruleid === rule.ruleid && name === rule.name && countDevices(rule.in) < countDevices(watchedInput),
    );
  let isSending = false;
  const removeAgain = async () => {
    const rules = getAlarmRules(store.getState());
    watchedRules = watchedRules.filter(({ ruleid }) => rules.some((rule) => rule.ruleid === ruleid));
    const { deletedIds, changed } = getRuleChanges(store, rules.filter(isReducedRule), devids);
    const requests = createRequests(deletedIds, changed, rules);
    if (requests.length === 0 || isSending) return;
    isSending = true;
    const results = await Promise.all(requests.map((request) => request()));
    // Doesn't try again after an error. The user has seen an error message, and the screen shows the devices as armed.
    if (!results.every(hasSucceeded)) watchedRules = [];
    isSending = false;
  };
  const unsubscribe = store.subscribe(removeAgain);
  setTimeout(() => {
    unsubscribe();
    void removeAgain();
  }, MAX_REPORT_DELAY_MS);
}

const countDevices = ({ devices = [] }: NonNullable<RuleRecord['in']> = {}) => devices.length;

const createRequests = (
  gone: readonly Id[],
  changed: readonly Partial<RuleRecord>[],
  opened: readonly RuleRecord[],
): Request[] => [
  ...(gone.length > 0 ? [() => connection.deleteRules([...gone])] : []),
  ...(changed.length > 0 ? [() => connection.addOrEditRule([...changed], opened)] : []),
];

/**
 * Sends the requests for a press on an arming switch. Normally sends them at once, so that they aren't lost if the user
 * closes the app. In two cases, it first waits until the hub has reported the earlier changes:
 * - A rule was just added or deleted. The ids of the rules are uncertain until the hub reports them.
 * - The devices already seem to be armed or disarmed. This may be wrong, because the app counts a request as done once
 *   the cloud has accepted it. The hub may not have received it.
 */
async function send(
  store: AppStore,
  planRequests: (rules: readonly RuleRecord[]) => Request[],
): Promise<boolean> {
  const getRequests = () => planRequests(getAlarmRules(store.getState()));
  const getHomeId = () => store.getState().homeStatus.current_home_id;
  const sendAll = async (): Promise<ApiResult> => {
    const home = getHomeId();
    if (areIdsUncertain('rules') || getRequests().length === 0) await waitUntilReported('rules');
    // The user has left the home. `isErrorShown` prevents an error message.
    if (getHomeId() !== home) return { success: false, isErrorShown: true };
    const results = await Promise.all(getRequests().map((request) => request()));
    return results.find(({ success }) => !success) ?? { success: true };
  };
  return (await runWithLoading(sendAll, { isDone: hasSucceeded })).isDone;
}
