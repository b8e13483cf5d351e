import type { HomeConfigState } from '@/store/slices/homeConfig';
import type { HcMessage, HcObject, Id, Trait } from '@/store/types';
import { getDeviceTypeV1ByTypeAndTraitsV2 } from './deviceTypes';
import { executionToVal, type Step } from './executionToVal';
import { bridgeKeyV2ToV1, devidV2ToV1, omit, type V1Message, type V1Record, writeFrame } from './frame';
import { tryTranslate } from './tryTranslate';

type Home = Pick<HomeConfigState, 'devices' | 'groups' | 'rules'>;

interface Kind {
  type?: string;
  traits?: Trait[];
}

const findDeviceKind = ({ devices }: Home, id: Id): Kind | undefined => {
  const device = devices.find(({ devid }) => devid === id);
  return device && { type: device.type, traits: device.traits };
};
const getGroupKind = ({ groups }: Home, id: Id): Kind | undefined => {
  const group = groups.find(({ groupid }) => groupid === id);
  return group && { type: group.deviceType, traits: group.traits };
};

/** Completes a changed rule, because hubs accept only whole rules that include the type of each device. */
function completeRule(home: Home, change: V1Record): V1Record {
  const storedRule = home.rules.find(({ ruleid }) => String(ruleid) === String(change.ruleid));
  const rule: V1Record = { ...storedRule, ...change };
  const withKinds = (list: V1Record[] | undefined, getKind: typeof findDeviceKind, id: string) =>
    list?.map((entry) => ({ ...entry, ...getKind(home, entry[id]) }));
  const { in: trigger, out } = rule;
  if (trigger?.devices)
    rule.in = { ...trigger, devices: withKinds(trigger.devices, findDeviceKind, 'devid') };
  if (out)
    rule.out = {
      ...out,
      devices: withKinds(out.devices, findDeviceKind, 'devid'),
      groups: withKinds(out.groups, getGroupKind, 'groupid'),
    };
  return rule;
}

/** Adds what the hub needs and the request lacks: the types of devices and groups, and the rest of changed rules. */
export function convertV2ToV2(request: HcMessage, home: Home): HcMessage {
  const [object] = request.objects;
  const { type, data } = object;
  const complete = (fields: V1Record): HcMessage => ({ ...request, objects: [{ ...object, ...fields }] });
  const completeWithKinds = (getKind: typeof findDeviceKind) =>
    complete({ info: Object.fromEntries(data.map((id: Id) => [id, getKind(home, id)])) });
  if (type === 'rules' && ['post', 'sync'].includes(request.cmd))
    return complete({ data: data.map((rule: V1Record) => completeRule(home, rule)) });
  if (request.cmd !== 'set') return request;
  if (type === 'devices') return completeWithKinds(findDeviceKind);
  return type === 'groups' ? completeWithKinds(getGroupKind) : request;
}

/**
 * Returns the type and the value for one target of a command. Throws if the target is unknown, so that nothing is sent
 * at all.
 */
function createCommand({ info, execution }: HcObject, id: Id): V1Record {
  const { type, traits } = (info as Record<Id, Kind>)[id];
  // The hub accepts one value for each device, so the steps are merged.
  const steps = [execution].flat() as Step[];
  const val: V1Record = Object.assign({}, ...steps.map((step) => executionToVal(step, type)));
  if (Object.keys(val).length === 0) throw new Error('nothing to do');
  return { type: getDeviceTypeV1ByTypeAndTraitsV2(type, traits), val };
}

const WRITERS: Record<string, (object: HcObject) => [head: string, body: V1Record]> = {
  devices: (object) => [
    'dev=set',
    {
      dev: object.data.map((id: Id) => ({
        ...omit(devidV2ToV1(id), ['machc']),
        ...createCommand(object, id),
      })),
    },
  ],
  groups: (object) => [
    'group=set',
    { lst: object.data.map((groupid: Id) => ({ groupid, ...createCommand(object, groupid) })) },
  ],
  rules: ({ data }) => ['rule=actv', { lst: data.map((ruleid: Id) => ({ ruleid })) }],
  devices_wakeup: ({ data }) => ['dev=wakeup', { dev: data.map(devidV2ToV1) }],
  learn_mode: ({ data: [{ machc, action, brigde_key }] }) => [
    'dev=learnmode',
    { mac: machc, act: action, net: bridgeKeyV2ToV1(brigde_key) },
  ],
  advanced: ({ data: [{ brigde_key, machc, ...rest }] }) => [
    'dev=advanced',
    { ...rest, net: bridgeKeyV2ToV1(brigde_key), mac: machc },
  ],
};

/** Translates a command for devices, groups or rules. Returns undefined if the hub doesn't support it. */
export const controlV2ToV1 = ({ reqid, objects: [object] }: HcMessage): V1Message | undefined =>
  tryTranslate(() => {
    const write = WRITERS[object.type];
    return write && { reqid, str_cmd: writeFrame(...write(object)) };
  });
