import { createMessage } from '@/store/protocol/hcMessage';
import { CMD_KEY_FROM_HC, ID_FIELDS } from '@/store/protocol/hcMessageKeys';
import { type DataRecord, mergeRecords, removeRecords } from '@/store/slices/mergeRecords';
import type { DeviceRecord, HcMessage, HcObject, Id } from '@/store/types';
import type { BotServer } from './BotServer';
import { botDevices } from './botDevices';
import { copyObject } from './copyObject';
import { initStatusDevice } from './demoKinds';
import { DEVICES_SUPPORT } from './devicesSupport';
import { demoData } from './seed/demoData';

const { hcs, serverversions, ...editable } = ID_FIELDS;
/** The id fields of the lists that the app can change on a hub. */
const idFields: Record<string, string> = editable;

/** Applies a configuration message to a home, and pushes the result like a hub. */
export function botPushConfig(message: HcMessage, backend: BotServer, homeid: Id | undefined): void {
  const { cmd, objects, reqid } = message;
  const lists = backend.db.home_config[String(homeid)] as unknown as Record<string, DataRecord[]>;
  const reply = (replyCmd: string, type: string, data: DataRecord[]) => {
    backend.save();
    backend.emit('config', homeid, createMessage(replyCmd, { type, data: copyObject(data) }, reqid));
  };

  const merge = (type: string, entries: DataRecord[]) =>
    mergeRecords(lists[type] ?? [], entries, idFields[type]);

  function post(type: string, entries: DataRecord[]): void {
    const idField = idFields[type];
    lists[type] = merge(
      type,
      entries.map((entry) => (entry[idField] ? entry : newRecord(type, entry))),
    );
    reply(CMD_KEY_FROM_HC.sync, type, lists[type]);
  }

  /** Changes known devices and drops unknown ones, because a device is only added when it joins a hub. */
  function postDevices(entries: DataRecord[]): void {
    const previous = lists.devices;
    lists.devices = merge('devices', entries).slice(0, previous.length);
    const changed = lists.devices.filter((device, index) => device !== previous[index]);
    reply(CMD_KEY_FROM_HC.response, 'devices', changed);
  }

  const newRecord = (type: string, entry: DataRecord): DataRecord => ({
    ...entry,
    [idFields[type]]: backend.nextKey(),
    ...(type === 'rules' && { owner_create: demoData.Util.userid }),
  });

  /** Pushes all hubs, or those with the given MAC addresses. */
  function pushHubs(macs: Id[]): void {
    const hubs = lists.hcs ?? [];
    if (macs.length === 0) reply(CMD_KEY_FROM_HC.sync, 'hcs', hubs);
    else {
      const requested = hubs.filter(({ mac }) => macs.includes(mac as Id));
      reply(CMD_KEY_FROM_HC.response, 'hcs', requested);
    }
  }

  function handleObject({ type, data }: HcObject): void {
    if (type === 'hcs' && cmd === CMD_KEY_FROM_HC.get && data) pushHubs(data);
    if (!idFields[type] || !data) return;
    if (cmd === CMD_KEY_FROM_HC.post && type === 'devices') postDevices(data);
    else if (cmd === CMD_KEY_FROM_HC.post) post(type, data);
    else if (cmd === CMD_KEY_FROM_HC.delete) {
      lists[type] = removeRecords(lists[type] ?? [], data, idFields[type]);
      reply(CMD_KEY_FROM_HC.sync, type, lists[type]);
    }
  }

  /** Adds one device of every kind to the hub. */
  function join(machc: string): void {
    const joined = DEVICES_SUPPORT.map(({ type, traits }): DeviceRecord & DataRecord => {
      const devid = backend.nextKey();
      return {
        devid,
        code: `DEIVCE-${type}`,
        macdev: `joined-${devid}`,
        manufacturer: 'FAKE',
        version: '1.0.0',
        attr: {},
        machc,
        type,
        traits,
      };
    });
    lists.devices = [...lists.devices, ...copyObject(joined)];
    Object.assign(backend.db.home_status[String(homeid)].devices, initStatusDevice(joined));
    reply(CMD_KEY_FROM_HC.sync, 'devices', lists.devices);
    // Pushes the states of the new devices, because a hub does so without a request.
    const request = { type: 'devices', data: joined.map(({ devid }) => devid) };
    botDevices(createMessage(CMD_KEY_FROM_HC.get, request), backend, homeid);
  }

  for (const object of objects) handleObject(object);
  const [first] = objects;
  const isJoin = cmd === CMD_KEY_FROM_HC.set && first?.type === 'join' && first.data?.[0]?.action === 1;
  if (isJoin) join(first.data[0].machc);
}
