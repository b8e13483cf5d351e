import { actionTypes } from '../actionTypes';
import { withoutPayload } from './creators';

/**
 * `action` 1 lets devices join one of a hub's radios for a while, 0 stops that. `param` is the content of a device's QR
 * code.
 */
export const joinDevices = (action: 0 | 1, machc: string, brigde_key: string, param?: unknown) => ({
  type: actionTypes.JOIN_DEVICES,
  payload: { action, machc, brigde_key, param },
});
export const clearDataJoinDevice = withoutPayload(actionTypes.CLEAR_DATA_JOIN_DEVICES);
