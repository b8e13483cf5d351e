import { createMessage } from '@/store/protocol/hcMessage';
import type { HcMessage, Id, RemoteRecord } from '@/store/types';
import { deviceTypeV1ToV2, rowDevV1ToV2, traitsByDeviceTypeV1 } from './deviceTypes';
import {
  bridgeKeyV1ToV2,
  devidV1ToV2,
  getDevid,
  getFormat,
  isPresent,
  pick,
  toInteger,
  type V1Message,
  type V1Record,
} from './frame';
import { convertKeysToV2, irTypeV1toV2, remoteTypeV1toV2 } from './irKeys';
import { rulesRowV1ToV2 } from './rules';
import { tryTranslate } from './tryTranslate';

const getDeviceId = ({ hc, devid, net, ord }: V1Record): string => devidV1ToV2(hc, devid, net, ord);

/**
 * Converts the hub's record of a group. After a change, the hub may return the app's own record, which already has the
 * right device ids and type.
 */
const groupToV2 = (group: V1Record): V1Record => ({
  ...group,
  ...(group.devices && {
    devices: group.devices.map((device: V1Record | Id) =>
      typeof device === 'object' ? getDevid(device) : device,
    ),
  }),
  ...(!Number.isNaN(toInteger(group.deviceType)) && {
    deviceType: deviceTypeV1ToV2(group.deviceType),
    traits: traitsByDeviceTypeV1(group.deviceType, 1),
  }),
});

const cameraToV2 = ({ device, ...camera }: V1Record): V1Record => ({
  ...camera,
  ...(device && {
    device: {
      devid: getDeviceId(device),
      type: deviceTypeV1ToV2(device.type),
      traits: traitsByDeviceTypeV1(device.type, device.net),
    },
  }),
});

const REMOTE_TRAITS = ['IrActive', 'IrConfig', 'IrStatus'].map((name) => ({ name, is_main: true }));

function remoteToV2(remote: V1Record, knownRemotes: Partial<RemoteRecord>[]): V1Record {
  const { macdev, hc, net, irtype, remoteversion, devkey, lst, irV2data, rmname } = remote;
  const devid = getDeviceId(remote);
  const type = remoteTypeV1toV2(remoteversion);
  const keys = knownRemotes.find(
    (one) => one.irCommands && String(one.remoteid) === String(devkey),
  )?.irCommands;
  return {
    hash: devid.slice(devid.indexOf('_') + 1),
    macdev,
    machc: hc,
    devid,
    brigde_key: bridgeKeyV1ToV2(net),
    type,
    traits: REMOTE_TRAITS.map((trait) => ({ ...trait })),
    irtype: irTypeV1toV2(irtype).toString(),
    remoteid: devkey,
    ...(type === 'IR' && { irCommands: convertKeysToV2(irtype, lst, keys) }),
    ...(type === 'IRV2' && { irData: irV2data }),
    ...(isPresent(rmname) && { name: rmname }),
    ...pick(remote, ['roomid', 'shortcut_by_user', 'stateAcIr']),
  };
}

/** Removes fields that are null. Hubs may send null instead of leaving a field out, which would erase its value. */
const withoutNulls = (record: V1Record): V1Record => pick(record, Object.keys(record));

/** Reads the response to a change of a remote, which may lack the remote's address. */
const readChangedRemote = ({ devid, ...remote }: V1Record): V1Record => ({
  ...withoutNulls(remote),
  ...(isPresent(remote.machc) && isPresent(devid) && { devid: getDevid({ devid, ...remote }) }),
});

interface Reader {
  cmd: string;
  type: string;
  data(body: V1Record, remotes: Partial<RemoteRecord>[]): unknown[];
  hasNoVersion?: boolean;
}

const createReader = (cmd: string, type: string, toV2: (row: V1Record) => unknown, list = 'lst'): Reader => ({
  cmd,
  type,
  data: (body) => body[list].map(toV2),
});
const createCopyReader = (cmd: string, type: string): Reader => createReader(cmd, type, (row) => row);
const createRuleReader = (cmd: string): Reader => ({
  cmd,
  type: 'rules',
  data: ({ lst = [] }) => lst.map(rulesRowV1ToV2),
});
const createDeviceReader = (cmd: string): Reader => createReader(cmd, 'devices', rowDevV1ToV2, 'dev');

/** Readers of configuration messages, by the hub's command. */
const READERS = new Map<string, Reader>([
  ['dev=sync', createDeviceReader('sync')],
  ['dev=syncres', createDeviceReader('sync')],
  ['dev=lstadd', createDeviceReader('response')],
  ['dev=syncinfo', createDeviceReader('response')],
  ['dev=rmv', { ...createReader('delete', 'devices', getDeviceId, 'dev'), hasNoVersion: true }],
  ['group=addres', { cmd: 'response', type: 'groups', data: (body) => [groupToV2(withoutNulls(body))] }],
  ['group=sync', createReader('sync', 'groups', groupToV2)],
  ['rule=addres', createRuleReader('response')],
  ['rule=sync', createRuleReader('sync')],
  ['floor=addres', createReader('response', 'floors', withoutNulls)],
  ['floor=sync', createCopyReader('sync', 'floors')],
  [
    'room=addres',
    createReader('response', 'rooms', ({ iconkey, ...row }) => ({
      ...withoutNulls(row),
      ...(isPresent(iconkey) && { image: iconkey }),
    })),
  ],
  ['room=sync', createCopyReader('sync', 'rooms')],
  [
    'hc=systeminfo',
    {
      cmd: 'post',
      type: 'system_info',
      data: ({ info, mac }) => [{ software: info, macAddr: mac }],
      hasNoVersion: true,
    },
  ],
  ['hc=sync', createCopyReader('sync', 'hcs')],
  ['db=getversion', { ...createCopyReader('get', 'versions'), hasNoVersion: true }],
  ['db=requestsync', { cmd: 'post', type: 'versions', data: ({ lst }) => [lst], hasNoVersion: true }],
  ['camera=sync', createReader('sync', 'cameras', cameraToV2)],
  [
    'ir=sync',
    {
      cmd: 'sync',
      type: 'remotes',
      data: ({ lst }, remotes) => lst.map((remote: V1Record) => remoteToV2(remote, remotes)),
    },
  ],
  ['irremote=addres', { cmd: 'response', type: 'remotes', data: (body) => [readChangedRemote(body)] }],
  ['user=addres', createCopyReader('response', 'users')],
  ['user=sync', createCopyReader('sync', 'users')],
  ['zb=infores', { ...createCopyReader('sync', 'bridges'), hasNoVersion: true }],
]);

/**
 * Translates a configuration message of the hub. Returns undefined if it is malformed or unknown. `remotes` are the
 * remotes that the app knows. If one is listed twice, the first entry is used.
 */
export const configV1ToV2 = (
  { reqid, str_cmd, versions }: V1Message,
  remotes: Partial<RemoteRecord>[] = [],
): HcMessage | undefined =>
  tryTranslate(() => {
    const { type: head, cmd, obj_data: body } = getFormat(str_cmd);
    const reader = READERS.get(`${head}=${cmd}`);
    if (!reader) return undefined;
    const isMemberVersion = reader.type === 'versions' && reader.cmd === 'post' && 'users' in body.lst;
    const version = reader.hasNoVersion ? Number.NaN : toInteger(versions);
    const object = {
      type: isMemberVersion ? 'serverversion' : reader.type,
      data: reader.data(body, remotes),
    };
    return createMessage(
      reader.cmd,
      Number.isNaN(version) ? object : { ...object, versions: version },
      reqid,
    );
  });
