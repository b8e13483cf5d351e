import { actionTypes } from '../actionTypes';
import { bare, withPayload } from './creators';

export const getPower = bare(actionTypes.GET_POWER);
export const getPowerSuccess = withPayload<unknown[]>(actionTypes.GET_POWER_SUCCESS);
