import { actionTypes } from '../actionTypes';
import { withoutPayload } from './creators';

/**
 * With `action` 1, the hub lets devices join through its radio `brigde_key` for a while. `action` 0 ends that. `param`
 * is the content of a device's QR code.
 */
export const joinDevices = (action: 0 | 1, machc: string, brigde_key: string, param?: unknown) => ({
  type: actionTypes.JOIN_DEVICES,
  payload: { action, machc, brigde_key, param },
});
export const clearDataJoinDevice = withoutPayload(actionTypes.CLEAR_DATA_JOIN_DEVICES);
