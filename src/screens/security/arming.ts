import { connection } from '@/connection';
import { hasSucceeded, runUnderVeil } from '@/handles/feedback';
import { type Alarm, alarmRule, armedDevids, disarmed } from '@/store/automations/alarmRules';
import { areIdsInDoubt, untilReported, withSentChanges } from '@/store/edits/sentChanges';
import type { RootState } from '@/store/rootState';
import { getListRuleSecurityDeviceSensor } from '@/store/selectors/homeConfigSelectors';
import { findRecord } from '@/store/selectors/lookups';
import { canEditSelector } from '@/store/selectors/memberSelectors';
import type { AppStore } from '@/store/storeHandle';
import type { ApiResult, Id, RuleRecord } from '@/store/types';

/** Somebody else's change of the same rules has been reported by then. */
const OTHERS_REPORTED_MS = 10_000;

type Request = () => Promise<ApiResult>;

const alarmRules = (state: RootState) => getListRuleSecurityDeviceSensor(withSentChanges(state, ['rules']));

/** Arms those of the devices that aren't armed yet. */
export async function arm(store: AppStore, alarm: Alarm): Promise<void> {
  await send(store, (rules) => {
    const armed = armedDevids(rules);
    const devices = alarm.devices.filter(({ devid }) => !armed.has(String(devid)));
    if (devices.length === 0) return [];
    // A rule that no longer watches them might begin again, and tell of the same alarm twice.
    const devids = devices.map(({ devid }) => devid);
    const idle = changesFor(store, rules, devids);
    return requestsFor(idle.gone, [alarmRule({ ...alarm, devices }), ...idle.changed], rules);
  });
}

/** Takes the devices out of every alarm rule. All others stay armed. Resolves with whether that is so. */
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

/** A plain member's phone doesn't know the devices of others: they count as there. */
function changesFor(store: AppStore, rules: readonly RuleRecord[], devids: readonly Id[]) {
  const state = store.getState();
  const seesAll = canEditSelector(state);
  const isThere = (devid: Id) => !seesAll || !!findRecord('devices', state.homeConfig.devices, devid);
  return disarmed(rules, devids, isThere);
}

/**
 * Who disarms another device of the same rule at the same moment sends the rule with these still in it. They are taken
 * out again then. An alarm too many is safe and one too few isn't, and whoever arms a device anew has the last word: a
 * rule that was away meanwhile is a new one with the number of a deleted one. So is one with another name, or with no
 * fewer devices than before, when nobody has heard of the deletion.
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
    // The user has been told of a refusal, and sees the device armed.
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
 * Sends what a press takes. It waits for the home's reports first where what was sent before may mislead it: when it
 * could miss a rule or mistake it for another, and when it finds nothing to do, since that request may have been lost.
 * Nothing else waits: who closes the app meanwhile would lose the press.
 */
async function send(store: AppStore, workOut: (rules: readonly RuleRecord[]) => Request[]): Promise<boolean> {
  const requests = () => workOut(alarmRules(store.getState()));
  const openHome = () => store.getState().homeStatus.current_home_id;
  const sendAll = async (): Promise<ApiResult> => {
    const home = openHome();
    if (areIdsInDoubt('rules') || requests().length === 0) await untilReported('rules');
    // Nobody is there to be told.
    if (openHome() !== home) return { success: false, isTold: true };
    const answers = await Promise.all(requests().map((request) => request()));
    return answers.find(({ success }) => !success) ?? { success: true };
  };
  return (await runUnderVeil(sendAll, { isDone: hasSucceeded })).isDone;
}
