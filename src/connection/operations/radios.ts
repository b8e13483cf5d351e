import { API_TYPES } from '@/store/protocol/endpoints';
import { createMessage } from '@/store/protocol/hcMessage';
import type { TYPE_PAYLOAD } from '@/store/protocol/hcMessageKeys';
import type { ApiResult, DeviceRecord } from '@/store/types';
import type { Manager } from '../manager.types';
import { tokenRequests } from './tokenRequests';

/** 1 starts the mode for joining or removing devices, 0 ends it. */
type Switch = 0 | 1;
type Command = Record<string, unknown>;

export interface ZwaveParameter {
  id: string | number;
  size: string | number;
  value: string | number;
  default: string | number;
}

/** Commands for the radios and bridges of a hub: joining and removing devices, Z-Wave settings. */
export const radios = (manager: Manager) => {
  const { post } = tokenRequests(manager);

  const sendCommand = (type: keyof typeof TYPE_PAYLOAD, data: Command[]): Promise<ApiResult> =>
    post(API_TYPES.PUSH_CONFIG, {
      homeid: manager._curentHomeId,
      payload: createMessage('set', { type, data }),
    });

  const sendCoolMasterCommand = (machc: string, param: Command) =>
    sendCommand('join', [{ brigde_key: 'coolmaster', action: 1, machc, param: [param] }]);

  const sendAssociation = (command: string, { machc, hash }: DeviceRecord, params: unknown) =>
    sendCommand('advanced', [{ brigde_key: 'zwave', command, params, machc, hash }]);

  return {
    allowDeviceConnect: (action: Switch, machc: string, brigde_key = 'zigbee') =>
      sendCommand('join', [{ brigde_key, action, machc }]),

    /** `param`: the record read from the device's QR code, which contains the install code. */
    allowDeviceConnectByQR: (action: Switch, machc: string, brigde_key = 'zigbee', param?: unknown) =>
      sendCommand('join', [{ brigde_key, action, machc, param: [param] }]),

    allowDeviceRemove: (action: Switch, machc: string, brigde_key = 'zwave') =>
      sendCommand('left', [{ brigde_key, action, machc }]),

    /** Removes every device of the bridge. */
    resetBridge: (machc: string, brigde_key = 'zwave') =>
      sendCommand('reset_brigde', [{ brigde_key, machc }]),

    coolMasterJoin: (machc: string, ip: string) =>
      sendCoolMasterCommand(machc, { action: 'add', data: { ip } }),
    coolMasterSync: (machc: string) => sendCoolMasterCommand(machc, { action: 'sync', data: {} }),
    coolMasterRemoveAllDevice: (machc: string) =>
      sendCommand('reset_brigde', [{ brigde_key: 'coolmaster', machc }]),

    zwaveConfigLevelSecurity: (items: Command[]) => sendCommand('join', items),
    zwaveConfigInputCodeSecurity: (items: Command[]) => sendCommand('join', items),

    /** Resolves to the hub's own Z-Wave key, which arrives as a status message. There is no timeout. */
    getCSAKey: (machc: string): Promise<ApiResult> =>
      new Promise((resolve) => {
        const request = { type: 'learn_mode', brigde_key: 'zwave', resolve } as const;
        manager._zwaveGetCSAKey = request;
        void sendCommand('learn_mode', [{ brigde_key: 'zwave', action: 1, machc }]).then(({ success }) => {
          if (success) return;
          if (manager._zwaveGetCSAKey === request) manager._zwaveGetCSAKey = undefined;
          resolve({ success: false });
        });
      }),

    meshNetworkReconfiguration: (machc: string, brigde_key: string, hash?: string) =>
      sendCommand('advanced', [{ brigde_key, command: 'updateNetwork', machc, hash }]),

    zwaveSetParameter: ({ brigde_key, machc, hash }: DeviceRecord, params: ZwaveParameter[]) =>
      sendCommand('advanced', [{ brigde_key, command: 'confSet', params, machc, hash }]),

    setAssociation: (device: DeviceRecord, params: unknown) =>
      sendAssociation('associationSet', device, params),

    removeDeviceAssociation: (device: DeviceRecord, params: unknown) =>
      sendAssociation('associationRemove', device, params),
  };
};
