/*
 * Creates the actions that request power data and deliver it as a list of untyped entries.
 */
import { actionTypes } from '../actionTypes';
import { withoutPayload, withPayload } from './creators';

export const getPower = withoutPayload(actionTypes.GET_POWER);
export const getPowerSuccess = withPayload(actionTypes.GET_POWER_SUCCESS)<unknown[]>();
