import { actionTypes } from '../actionTypes';
import { bare } from './creators';

/** 1 lets devices join a radio of a hub for a while, 0 ends that. `param` is what a device's QR code tells. */
export const joinDevices = (action: 0 | 1, machc: string, brigde_key: string, param?: unknown) => ({
  type: actionTypes.JOIN_DEVICES,
  payload: { action, machc, brigde_key, param },
});
export const clearDataJoinDevice = bare(actionTypes.CLEAR_DATA_JOIN_DEVICES);
