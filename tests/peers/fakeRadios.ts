import type { HcObject } from '@/store/types';
import type { FakeHome } from './fakeHome';

/** How long a hub lets devices join or leave. */
export const WINDOW_MS = 60_000;

// biome-ignore lint/suspicious/noExplicitAny: each order carries fields of its own
type Order = any;

/** Commands for a hub's radios: let devices join or leave, remove all devices, configure a device. */
const orders: Record<string, (home: FakeHome, order: Order) => void> = {
  join: (home, order) => reportWindow(home, 'devices_join', order),
  left: (home, order) => reportWindow(home, 'devices_left', order),

  reset_brigde(home, { brigde_key, machc }) {
    const gone = home.config.devices.filter(
      (device) => device.brigde_key === brigde_key && device.machc === machc,
    );
    home.remove(
      'devices',
      gone.map(({ devid }) => devid),
    );
  },

  advanced(home, { command, hash, params }) {
    const device = home.config.devices.find((one) => one.hash === hash);
    if (!device || !params) return;
    const { paramsConfig, paramAssociation } = device.attr ?? {};
    if (command === 'confSet') {
      const set = params.map(({ id, value }: { id: string; value: string }) => [`Config_${id}`, value]);
      home.edit('devices', [
        {
          devid: device.devid,
          attr: { ...device.attr, paramsConfig: { ...paramsConfig, ...Object.fromEntries(set) } },
        },
      ]);
      return;
    }
    const [{ groupId, hashMember }] = params;
    const AssociationGroup = paramAssociation?.AssociationGroup?.map((group) => {
      if (group.id !== groupId) return group;
      const left = group.hashMember?.filter((member) => !hashMember.includes(member));
      return { ...group, hashMember: command === 'associationSet' ? hashMember : left };
    });
    home.edit('devices', [
      { devid: device.devid, attr: { ...device.attr, paramAssociation: { AssociationGroup } } },
    ]);
  },
};

function reportWindow(home: FakeHome, type: string, { action, machc, brigde_key }: Order): void {
  // Higher numbers answer questions of the hub and open no window.
  if (action > 1) return;
  const window = { machc, bridgeKey: brigde_key, duration: action === 1 ? WINDOW_MS : 0 };
  home.push('status', { cmd: 'status', objects: [{ type, data: [window] }] });
}

export function handleRadioCommands(home: FakeHome, { type, data }: HcObject): void {
  for (const order of data) orders[type]?.(home, order);
}
