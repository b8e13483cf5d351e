import { actionTypes } from '../actionTypes';
import type { ConfigState } from '../slices/config';
import type { ShowLogState } from '../slices/showLog';
import { withPayload } from './creators';

/** Turns the debug log on or off. Turning it off also clears it. */
export const changeModeDebug = withPayload(actionTypes.CHANGE_MODE_LOG)<boolean>();
export const clearAllLog = withPayload(actionTypes.CLEAR_ALL_LOG)();
export const changeLogStatus = withPayload(actionTypes.CHANGE_LOG_STATUS)<string>();
/** Selects what is logged. `data`, if given, replaces all lines of the log. */
export const changeTypeModeLog = withPayload(actionTypes.CHANGE_TYPE_MODE_LOG)<{
  modeLog: ShowLogState['logMode'];
  data?: string;
}>();
export const firebaseConfigLogChange = withPayload(actionTypes.FIREBASE_CONFIG_LOG_CHANGE)<
  Partial<ConfigState['logConfig']>
>();
