import { global } from '@/handles/global';
import type { ApiResult, Id } from '@/store/types';
import { connection } from '..';

const control = (devid: Id, params: Record<string, unknown>): Promise<ApiResult> =>
  connection.controlDevices(devid, { command: 'PinCode', params });

/**
 * Reads and changes the PIN codes of a door lock. `userId` is a code's slot. The lock's answer arrives as its "PinCode"
 * state.
 */
export const lock = {
  getPinCode: (devid: Id, userId: Id) => control(devid, { act: 'get', userId }),
  setPinCode: (devid: Id, userId: Id, pinCode: string) => control(devid, { act: 'set', userId, pinCode }),
  clearPinCode: (devid: Id, userId: Id) => control(devid, { act: 'clear', userId }),
};

global.lock = lock;
