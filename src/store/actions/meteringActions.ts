import { actionTypes } from '../actionTypes';
import { bare, withPayload } from './creators';

export const getPower = bare(actionTypes.GET_POWER);
export const getPowerSuccess = withPayload(actionTypes.GET_POWER_SUCCESS)<unknown[]>();
