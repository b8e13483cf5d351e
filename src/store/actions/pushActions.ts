import { actionTypes } from '../actionTypes';
import { withPayload } from './creators';

/** `userId` is what the push service calls this phone; without it the known one is registered. */
export const addUserIdDevice = withPayload<{ userId: string } | undefined>(actionTypes.ADD_USER_ID_DEVICE);
export const addUserIdDeviceSuccess = withPayload<{ token: string }>(actionTypes.ADD_USER_ID_DEVICE_SUCCESS);
export const removeUserIdDevice = withPayload(actionTypes.REMOVE_USER_ID_DEVICE);
export const removeUserIdDeviceSuccess = withPayload<{ token: string }>(
  actionTypes.REMOVE_USER_ID_DEVICE_SUCCESS,
);
