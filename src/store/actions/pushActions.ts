import { actionTypes } from '../actionTypes';
import { withPayload } from './creators';

/** `userId` is the push service's id for this phone. Without it, the stored id is registered. */
export const addUserIdDevice = withPayload(actionTypes.ADD_USER_ID_DEVICE)<
  { userId?: string; token?: string | null } | undefined
>();
export const addUserIdDeviceSuccess = withPayload(actionTypes.ADD_USER_ID_DEVICE_SUCCESS)<{
  token: string;
  userId?: string;
}>();
export const removeUserIdDevice = withPayload(actionTypes.REMOVE_USER_ID_DEVICE)();
export const removeUserIdDeviceSuccess = withPayload(actionTypes.REMOVE_USER_ID_DEVICE_SUCCESS)<{
  token: string;
}>();
