import { actionTypes } from '../actionTypes';
import type { ConfigState } from '../slices/config';
import type { ShowLogState } from '../slices/showLog';
import { withPayload } from './creators';

/** Off also empties the log. */
export const changeModeDebug = withPayload(actionTypes.CHANGE_MODE_LOG)<boolean>();
export const clearAllLog = withPayload(actionTypes.CLEAR_ALL_LOG)();
export const changeLogStatus = withPayload(actionTypes.CHANGE_LOG_STATUS)<string>();
/** A given `data` becomes the only line. */
export const changeTypeModeLog = withPayload(actionTypes.CHANGE_TYPE_MODE_LOG)<{
  modeLog: ShowLogState['logMode'];
  data?: string;
}>();
export const firebaseConfigLogChange = withPayload(actionTypes.FIREBASE_CONFIG_LOG_CHANGE)<
  Partial<ConfigState['logConfig']>
>();
