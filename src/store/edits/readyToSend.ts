import { checkCanSaveRule, openAutomation, RULE_TYPE, storeAutomation } from '../automations/ruleForm';
import { ID_FIELDS } from '../protocol/hcMessageKeys';
import type { RootState } from '../rootState';
import { getListDevice } from '../selectors/deviceSelectors';
import { findRecord } from '../selectors/lookups';
import type { HomeConfigState } from '../slices/homeConfig';
import type { Id, RuleRecord } from '../types';
import { withSent } from './unreported';
import { fieldsWithEdits } from './withEdits';

export type EditedType =
  'floors' | 'rooms' | 'groups' | 'devices' | 'rules' | 'remotes' | 'cameras' | 'users';

/** What the home no longer has. */
type Gone = EditedType | 'scenes' | 'schedules';

type Fields = Record<string, unknown>;

const PLACES = { floorid: 'floors', roomid: 'rooms', rooms: 'rooms', groupid: 'groups' } as const;
/** By the `type` of a rule. */
const KINDS = ['rules', 'scenes', 'rules', 'schedules'] as const;
const NOWHERE = ['', '-1', '0', 'null', 'undefined'];

/**
 * Records that the user has changed, as they go to the hub: with the changes alone for those that were `opened`, since
 * others may have changed the rest. What the home has lost meanwhile isn't sent, or the hub would make it anew;
 * `gone` names it when nothing else is left.
 */
export function readyToSend<Changed extends object>(
  state: RootState,
  type: EditedType,
  records: readonly Changed[],
  opened: object | readonly object[] = [],
): { ready: Changed[]; gone?: Gone } {
  const home = state.homeConfig;
  /** Editors leave out what can't be shown: that is nobody's change. */
  const asEdited = (record: object) =>
    type === 'rules' ? storeAutomation(openAutomation(record, getListDevice(state))) : record;
  const ready: Changed[] = [];
  let gone: Gone | undefined;
  for (const record of records as readonly (Changed & Fields)[]) {
    const id = record[ID_FIELDS[type]];
    const held = findRecord<object>(type, home[type], id);
    const before = held && findRecord<object>(type, [opened].flat(), id);
    const sent = before ? fieldsWithEdits(asEdited(before), record, asEdited(withSent(held))) : record;
    const lost =
      id !== undefined && !held
        ? goneOf(type, record)
        : (lostPlace(home, type, sent, held as Fields) ?? lostDevices(home, type, sent));
    if (lost) gone = lost;
    else ready.push(sent);
  }
  return ready.length > 0 ? { ready } : { ready, gone };
}

const goneOf = (type: EditedType, record: Fields): Gone =>
  type === 'rules' ? (KINDS[Number(record.type)] ?? type) : type;

/** Whether the record was put into something that has left the home. A scene may be at hand in several rooms. */
function lostPlace(home: HomeConfigState, type: EditedType, record: Fields, held: Fields = {}) {
  const placesIn = (fields: Fields, field: string) => [fields[field]].flat().map(String);
  for (const [field, list] of Object.entries(PLACES)) {
    const known = [...NOWHERE, ...placesIn(held, field)];
    const added = placesIn(record, field).filter((place) => !known.includes(place));
    // Its own id is no place.
    if (list !== type && added.some((place) => !findRecord<object>(list, home[list], place))) return list;
  }
  return undefined;
}

/** Whether a rule has lost so many devices that it can do nothing any more. */
function lostDevices(home: HomeConfigState, type: EditedType, record: Fields) {
  if (type !== 'rules' || !(record.in || record.out)) return undefined;
  const rule = record as Partial<RuleRecord>;
  const isThere = ({ devid, remoteid }: { devid: Id; remoteid?: Id }) =>
    remoteid ? findRecord('remotes', home.remotes, remoteid) : findRecord('devices', home.devices, devid);
  const { in: trigger, out } = rule;
  const [inputs = [], outputs = []] = [trigger?.devices, out?.devices];
  if ([...inputs, ...outputs].every(isThere)) return undefined;
  const left = { in: { devices: inputs.filter(isThere) }, out: { ...out, devices: outputs.filter(isThere) } };
  const isRule = Number(rule.type) === RULE_TYPE.rule || Number(rule.type) === RULE_TYPE.security;
  const canRun = isRule ? checkCanSaveRule(left) : left.out.devices.length > 0;
  return canRun ? undefined : 'devices';
}
