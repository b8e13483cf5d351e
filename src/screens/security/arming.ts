import { connection } from '@/connection';
import { hasSucceeded, runWithLoading } from '@/handles/feedback';
import {
  type Alarm,
  armedDevids,
  createAlarmRule,
  getDisarmingChanges,
} from '@/store/automations/alarmRules';
import { areIdsUncertain, waitUntilReported, withSentChanges } from '@/store/edits/sentChanges';
import type { RootState } from '@/store/rootState';
import { getListRuleSecurityDeviceSensor } from '@/store/selectors/homeConfigSelectors';
import { findRecord } from '@/store/selectors/lookups';
import { canEditSelector } from '@/store/selectors/memberSelectors';
import type { AppStore } from '@/store/storeHandle';
import type { ApiResult, Id, RuleRecord } from '@/store/types';

/** Time in which the app receives a change that someone else has made to the same rules. */
const OTHERS_REPORTED_MS = 10_000;

type Request = () => Promise<ApiResult>;

const alarmRules = (state: RootState) => getListRuleSecurityDeviceSensor(withSentChanges(state, ['rules']));

/** Arms those devices that aren't armed yet. */
export async function arm(store: AppStore, alarm: Alarm): Promise<void> {
  await send(store, (rules) => {
    const armed = armedDevids(rules);
    const devices = alarm.devices.filter(({ devid }) => !armed.has(String(devid)));
    if (devices.length === 0) return [];
    // Also removes these devices from inactive rules. If one became active again, it would repeat the same alarm.
    const devids = devices.map(({ devid }) => devid);
    const idle = changesFor(store, rules, devids);
    return requestsFor(idle.gone, [createAlarmRule({ ...alarm, devices }), ...idle.changed], rules);
  });
}

/** Removes the devices from every alarm rule, while all others stay armed. Resolves to whether this succeeded. */
export async function disarm(store: AppStore, devids: readonly Id[]): Promise<boolean> {
  let before: RuleRecord[] = [];
  const isDone = await send(store, (rules) => {
    const { gone, changed } = changesFor(store, rules, devids);
    before = rules.filter(({ ruleid }) => changed.some((rule) => rule.ruleid === ruleid));
    return requestsFor(gone, changed, rules);
  });
  if (isDone && before.length > 0) keepDisarmed(store, devids, before);
  return isDone;
}

/**
 * Returns the rules to delete and to change when the devices are disarmed. A plain member's app doesn't know the
 * devices of others, so it assumes that they exist.
 */
function changesFor(store: AppStore, rules: readonly RuleRecord[], devids: readonly Id[]) {
  const state = store.getState();
  const seesAll = canEditSelector(state);
  const isThere = (devid: Id) => !seesAll || !!findRecord('devices', state.homeConfig.devices, devid);
  return getDisarmingChanges(rules, devids, isThere);
}

/**
 * Keeps the devices disarmed for a while. If someone else disarms another device of the same rule at the same moment,
 * the rule that they send still contains these devices, so they are removed again.
 * Devices that someone has armed on purpose stay armed, because an alarm too many is safer than one too few. They are
 * then in a new rule, which may have the id of a deleted one. A rule counts as new if it was missing meanwhile, if its
 * name is different, or if it has no fewer devices than before.
 */
function keepDisarmed(store: AppStore, devids: readonly Id[], before: readonly RuleRecord[]): void {
  let followed = before;
  const isRest = (rule: RuleRecord) =>
    followed.some(
      ({ ruleid, name, in: watched }) =>
        ruleid === rule.ruleid && name === rule.name && countOf(rule.in) < countOf(watched),
    );
  let isSending = false;
  const look = async () => {
    const rules = alarmRules(store.getState());
    followed = followed.filter(({ ruleid }) => rules.some((rule) => rule.ruleid === ruleid));
    const { gone, changed } = changesFor(store, rules.filter(isRest), devids);
    const requests = requestsFor(gone, changed, rules);
    if (requests.length === 0 || isSending) return;
    isSending = true;
    const answers = await Promise.all(requests.map((request) => request()));
    // The connection has shown the error, and the device is shown as armed.
    if (!answers.every(hasSucceeded)) followed = [];
    isSending = false;
  };
  const stop = store.subscribe(look);
  setTimeout(() => {
    stop();
    void look();
  }, OTHERS_REPORTED_MS);
}

const countOf = ({ devices = [] }: NonNullable<RuleRecord['in']> = {}) => devices.length;

const requestsFor = (
  gone: readonly Id[],
  changed: readonly Partial<RuleRecord>[],
  opened: readonly RuleRecord[],
): Request[] => [
  ...(gone.length > 0 ? [() => connection.deleteRules([...gone])] : []),
  ...(changed.length > 0 ? [() => connection.addOrEditRule([...changed], opened)] : []),
];

/**
 * Sends the requests for a press. It first waits for the home's reports if earlier changes make the rules' ids
 * uncertain, or if there seems to be nothing to do, because the earlier request may have been lost. Otherwise it sends
 * at once, so that the press isn't lost if the user closes the app.
 */
async function send(store: AppStore, workOut: (rules: readonly RuleRecord[]) => Request[]): Promise<boolean> {
  const requests = () => workOut(alarmRules(store.getState()));
  const openHome = () => store.getState().homeStatus.current_home_id;
  const sendAll = async (): Promise<ApiResult> => {
    const home = openHome();
    if (areIdsUncertain('rules') || requests().length === 0) await waitUntilReported('rules');
    // The user has left the home, so no message is needed.
    if (openHome() !== home) return { success: false, isErrorShown: true };
    const answers = await Promise.all(requests().map((request) => request()));
    return answers.find(({ success }) => !success) ?? { success: true };
  };
  return (await runWithLoading(sendAll, { isDone: hasSucceeded })).isDone;
}
