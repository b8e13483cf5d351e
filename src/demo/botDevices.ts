import { createMessage } from '@/store/protocol/hcMessage';
import { CMD_KEY_FROM_HC } from '@/store/protocol/hcMessageKeys';
import type { DeviceStatus, HcMessage, HcObject, Id } from '@/store/types';
import type { BotServer } from './BotServer';
import { copyObject } from './copyObject';
import { getDemoKind } from './demoKinds';

/** Controls or reads the simulated devices, and pushes their states like a hub. */
export function botDevices(message: HcMessage, backend: BotServer, homeid: Id | undefined): void {
  const home = String(homeid);
  const statuses: Record<Id, DeviceStatus> = backend.db.home_status[home]?.devices ?? {};
  const { devices } = backend.db.home_config[home];

  function control(devids: Id[], execution: HcObject['execution']): Id[] {
    return devids.filter((devid) => {
      // Compares strings, because the id of a joined device is a number, but the key of its status is a string.
      const device = devices.find((record) => String(record.devid) === String(devid));
      const kind = device && getDemoKind(device);
      if (!kind || !statuses[devid]) return false;
      statuses[devid] = kind.control(execution, statuses[devid]);
      return true;
    });
  }

  for (const { type, data = [], execution } of message.objects) {
    if (type !== 'devices') continue;
    let reported: Id[];
    if (message.cmd === CMD_KEY_FROM_HC.set) reported = control(data, execution);
    else if (message.cmd === CMD_KEY_FROM_HC.get)
      reported = data.length ? data.filter((devid: Id) => statuses[devid]) : Object.keys(statuses);
    else continue;
    const entries = copyObject(reported.map((devid) => ({ ...statuses[devid], devid })));
    backend.emit('status', homeid, createMessage('status', { type: 'devices', data: entries }));
  }
}
