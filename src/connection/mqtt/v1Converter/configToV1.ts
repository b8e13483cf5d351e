import type { HcMessage, HcObject, Id } from '@/store/types';
import { getDeviceTypeV1ByTypeAndTraitsV2 } from './deviceTypes';
import {
  bridgeKeyV2ToV1,
  devidV2ToV1,
  isPresent,
  omit,
  pick,
  toText,
  type V1Message,
  type V1Record,
  writeFrame,
} from './frame';
import { convertKeyToV1 } from './irKeys';
import { rulesRowV2ToV1 } from './rules';
import { tryTranslate } from './tryTranslate';

type Writer = (object: HcObject) => [head: string, body: V1Record];

const writeList =
  (head: string, toV1: (record: V1Record) => V1Record = (record) => record): Writer =>
  ({ data }) => [head, { lst: data.map(toV1) }];
const writeIds =
  (head: string, field: string): Writer =>
  ({ data }) => [head, { lst: data.map((id: Id) => ({ [field]: id })) }];

const toV1Bridge = ({ machc, brigde_key }: V1Record) => ({ mac: machc, net: bridgeKeyV2ToV1(brigde_key) });

/** Replaces `devid` with the device's address in the hub's form, followed by the other fields. */
const withV1Address = ({ devid, ...record }: V1Record): V1Record => ({ ...devidV2ToV1(devid), ...record });

const groupToV1 = ({ traits, ...group }: V1Record): V1Record => ({
  ...group,
  ...(group.devices && { devices: group.devices.map(devidV2ToV1) }),
  ...(group.deviceType && traits
    ? { deviceType: getDeviceTypeV1ByTypeAndTraitsV2(group.deviceType, traits) }
    : traits && { traits }),
});

const deviceToV1 = ({ devid, type, ...record }: V1Record): V1Record => ({
  ...devidV2ToV1(devid),
  type: getDeviceTypeV1ByTypeAndTraitsV2(type, record.traits),
  ...record,
});

const cameraToV1 = (camera: V1Record): V1Record => ({
  ...camera,
  ...(camera.device && { device: devidV2ToV1(camera.device.devid) }),
});

const remoteToV1 = (remote: V1Record): V1Record => {
  const { devid, brigde_key, remoteid, irtype, type, irCommands } = remote;
  const net = bridgeKeyV2ToV1(brigde_key);
  if (net === undefined) throw new Error(`no radio ${brigde_key}`);
  return {
    ...devidV2ToV1(devid),
    net: String(net),
    remoteid,
    irtype,
    type,
    ...pick(remote, ['name', 'roomid', 'irData']),
    ...(irCommands && { irCommands: irCommands.map((key: V1Record) => convertKeyToV1(remoteid, key)) }),
  };
};

const NO_KEY = { componentcode: '-1', irid: '-1', irview: '-1', irtype: '' };

/** Writes a new remote, changes of remotes, or the keys of one remote. */
const writeRemotes: Writer = ({ data }) => {
  const [{ remoteid, irCommands }] = data;
  if (!isPresent(remoteid)) return ['irremote=add', { lst: [withV1Address(data[0])] }];
  if (!irCommands) return ['irremote=add', { lst: data }];
  if (irCommands.length === 0) return ['ir=add', { lst: [{ ...NO_KEY, devkey: toText(remoteid) }] }];
  const keys = irCommands.map((key: V1Record) => {
    const { componentcode, irid, ...row } = convertKeyToV1(remoteid, key);
    // In the hub's format, `irtype` follows `irid`.
    return { componentcode, irid, irtype: '', ...omit(row, ['irtype']) };
  });
  return ['ir=add', { lst: keys }];
};

const writeJoin: Writer = ({ data: [entry] }) => {
  const { action, param, value } = entry;
  const act = action === 0 ? 1 : action === 2 ? 2 : 0;
  return ['dev=add', { ...toV1Bridge(entry), act, param: value ?? param ?? undefined }];
};

const writeRestore: Writer = ({ data: [{ versions, backup_file_link, machc }] }) => [
  'db=getversionres',
  { lst: [{ ...versions, backup_file_link, machc, restore: 1 }] },
];

/** Functions that write the hub's command, by the `cmd` and the object type of the app's message. */
const WRITERS = new Map<string, Writer>([
  ['set join', writeJoin],
  ['set reset_brigde', ({ data: [entry] }) => ['dev=reset', toV1Bridge(entry)]],
  ['set reset_factory', ({ data }) => ['hc=system', { act: 1, lst: data }]],
  ['set left', ({ data: [entry] }) => ['dev=del', { act: entry.action === 0 ? 1 : 0, ...toV1Bridge(entry) }]],
  [
    'set backup',
    ({ data: [{ machc, brigde_key }] }) => [
      'db=backupV2',
      { machc: toText(machc), brigde_key: toText(brigde_key) },
    ],
  ],
  ['set restore', writeRestore],

  [
    'delete devices',
    ({ data }) => ['dev=rmv', { dev: data.map((id: Id) => omit(devidV2ToV1(id), ['machc'])) }],
  ],
  ['delete groups', writeIds('group=del', 'groupid')],
  ['delete floors', writeIds('floor=del', 'floorid')],
  ['delete rooms', writeIds('room=del', 'roomid')],
  ['delete rules', writeIds('rule=del', 'ruleid')],
  ['delete cameras', writeIds('camera=delete', 'id')],
  ['delete remotes', writeIds('irremote=del', 'devkey')],

  ['post groups', writeList('group=add', groupToV1)],
  ['post floors', writeList('floor=add')],
  ['post rooms', writeList('room=add')],
  ['post devices', ({ data }) => ['dev=syncinfores', { dev: data.map(withV1Address) }]],
  ['post rules', writeList('rule=add', rulesRowV2ToV1)],
  ['post cameras', ({ data: [camera] }) => ['camera=add', { cam: omit(camera, ['device']) }]],
  ['post remotes', writeRemotes],
  ['post users', writeList('user=add')],

  ['sync rules', writeList('rule=lstres', rulesRowV2ToV1)],
  ['sync floors', writeList('floor=lstres')],
  ['sync rooms', writeList('room=lstres')],
  ['sync groups', writeList('group=lstres', groupToV1)],
  ['sync devices', ({ data }) => ['dev=lstres', { dev: data.map(deviceToV1) }]],
  ['sync users', writeList('user=lst')],
  ['sync cameras', writeList('camera=lstres', cameraToV1)],
  ['sync remotes', writeList('ir=lstres', remoteToV1)],
  ['sync hcs', writeList('hc=sync')],

  ['response versions', ({ data: [versions] }) => ['db=getversionres', { lst: [versions] }]],
  ['get devices_local', ({ data }) => ['dev=getconfig', { lst: data.map(devidV2ToV1) }]],
]);

/**
 * Translates a configuration request into a command of the hub. Returns undefined if the hub has no such command or the
 * request is malformed.
 */
export const configV2ToV1 = ({ cmd, reqid, objects: [object] }: HcMessage): V1Message | undefined =>
  tryTranslate(() => {
    const write = WRITERS.get(`${cmd} ${object.type}`);
    if (!write) return undefined;
    const message = { reqid, str_cmd: writeFrame(...write(object)) };
    if (cmd !== 'sync') return message;
    const { type, versions, serverversion }: V1Record = object;
    return { ...message, versions: type === 'users' ? serverversion : versions };
  });
