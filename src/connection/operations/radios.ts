import { API_TYPES } from '@/store/protocol/endpoints';
import { createMessage } from '@/store/protocol/hcMessage';
import type { TYPE_PAYLOAD } from '@/store/protocol/hcMessageKeys';
import type { ApiResult, DeviceRecord } from '@/store/types';
import type { Manager } from '../manager.types';
import { tokenRequests } from './tokenRequests';

/** 1 starts the mode for joining or removing devices, 0 ends it. */
type Switch = 0 | 1;
type Order = Record<string, unknown>;

export interface ZwaveParameter {
  id: string | number;
  size: string | number;
  value: string | number;
  default: string | number;
}

/** Commands for the radios and bridges of a hub: joining and removing devices, Z-Wave settings. */
export const radios = (manager: Manager) => {
  const { post } = tokenRequests(manager);

  const order = (type: keyof typeof TYPE_PAYLOAD, data: Order[]): Promise<ApiResult> =>
    post(API_TYPES.PUSH_CONFIG, {
      homeid: manager._curentHomeId,
      payload: createMessage('set', { type, data }),
    });

  const joinCoolMaster = (machc: string, param: Order) =>
    order('join', [{ brigde_key: 'coolmaster', action: 1, machc, param: [param] }]);

  const associate = (command: string, { machc, hash }: DeviceRecord, params: unknown) =>
    order('advanced', [{ brigde_key: 'zwave', command, params, machc, hash }]);

  return {
    allowDeviceConnect: (action: Switch, machc: string, brigde_key = 'zigbee') =>
      order('join', [{ brigde_key, action, machc }]),

    /** `param`: the install code read from the device's QR code. */
    allowDeviceConnectByQR: (action: Switch, machc: string, brigde_key = 'zigbee', param?: unknown) =>
      order('join', [{ brigde_key, action, machc, param: [param] }]),

    allowDeviceRemove: (action: Switch, machc: string, brigde_key = 'zwave') =>
      order('left', [{ brigde_key, action, machc }]),

    /** Removes every device of the bridge. */
    resetBridge: (machc: string, brigde_key = 'zwave') => order('reset_brigde', [{ brigde_key, machc }]),

    coolMasterJoin: (machc: string, ip: string) => joinCoolMaster(machc, { action: 'add', data: { ip } }),
    coolMasterSync: (machc: string) => joinCoolMaster(machc, { action: 'sync', data: {} }),
    coolMasterRemoveAllDevice: (machc: string) =>
      order('reset_brigde', [{ brigde_key: 'coolmaster', machc }]),

    zwaveConfigLevelSecurity: (items: Order[]) => order('join', items),
    zwaveConfigInputCodeSecurity: (items: Order[]) => order('join', items),

    /** Resolves to the hub's own Z-Wave key, which arrives as a status message. There is no timeout. */
    getCSAKey: (machc: string): Promise<ApiResult> =>
      new Promise((resolve) => {
        const request = { type: 'learn_mode', brigde_key: 'zwave', resolve } as const;
        manager._zwaveGetCSAKey = request;
        void order('learn_mode', [{ brigde_key: 'zwave', action: 1, machc }]).then(({ success }) => {
          if (success) return;
          if (manager._zwaveGetCSAKey === request) manager._zwaveGetCSAKey = undefined;
          resolve({ success: false });
        });
      }),

    meshNetworkReconfiguration: (machc: string, brigde_key: string, hash?: string) =>
      order('advanced', [{ brigde_key, command: 'updateNetwork', machc, hash }]),

    zwaveSetParameter: ({ brigde_key, machc, hash }: DeviceRecord, params: ZwaveParameter[]) =>
      order('advanced', [{ brigde_key, command: 'confSet', params, machc, hash }]),

    setAssociation: (device: DeviceRecord, params: unknown) => associate('associationSet', device, params),

    removeDeviceAssociation: (device: DeviceRecord, params: unknown) =>
      associate('associationRemove', device, params),
  };
};
