import type { HcObject } from '@/store/types';
import type { FakeHome } from './fakeHome';

/** Time window in which a hub lets devices join or leave. */
export const WINDOW_MS = 60_000;

// biome-ignore lint/suspicious/noExplicitAny: each command has fields of its own
type RadioCommand = any;

/** Commands for a hub's radios: let devices join or leave, remove all devices, configure a device. */
const commandHandlers: Record<string, (home: FakeHome, command: RadioCommand) => void> = {
  join: (home, command) => reportWindow(home, 'devices_join', command),
  left: (home, command) => reportWindow(home, 'devices_left', command),

  reset_brigde(home, { brigde_key, machc }) {
    const removedDevices = home.config.devices.filter(
      (device) => device.brigde_key === brigde_key && device.machc === machc,
    );
    home.remove(
      'devices',
      removedDevices.map(({ devid }) => devid),
    );
  },

  advanced(home, { command, hash, params }) {
    const device = home.config.devices.find((one) => one.hash === hash);
    if (!device || !params) return;
    const { paramsConfig, paramAssociation } = device.attr ?? {};
    if (command === 'confSet') {
      const configValues = params.map(({ id, value }: { id: string; value: string }) => [
        `Config_${id}`,
        value,
      ]);
      home.edit('devices', [
        {
          devid: device.devid,
          attr: { ...device.attr, paramsConfig: { ...paramsConfig, ...Object.fromEntries(configValues) } },
        },
      ]);
      return;
    }
    const [{ groupId, hashMember }] = params;
    const AssociationGroup = paramAssociation?.AssociationGroup?.map((group) => {
      if (group.id !== groupId) return group;
      const remainingMembers = group.hashMember?.filter((member) => !hashMember.includes(member));
      return { ...group, hashMember: command === 'associationSet' ? hashMember : remainingMembers };
    });
    home.edit('devices', [
      { devid: device.devid, attr: { ...device.attr, paramAssociation: { AssociationGroup } } },
    ]);
  },
};

function reportWindow(home: FakeHome, type: string, { action, machc, brigde_key }: RadioCommand): void {
  // Action 1 lets devices join or leave, and action 0 ends that. Action 2 only answers a question of the hub.
  if (action > 1) return;
  const window = { machc, bridgeKey: brigde_key, duration: action === 1 ? WINDOW_MS : 0 };
  home.push('status', { cmd: 'status', objects: [{ type, data: [window] }] });
}

export function handleRadioCommands(home: FakeHome, { type, data }: HcObject): void {
  for (const command of data) commandHandlers[type]?.(home, command);
}
