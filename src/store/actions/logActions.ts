import { actionTypes } from '../actionTypes';
import type { ConfigState } from '../slices/config';
import type { ShowLogState } from '../slices/showLog';
import { withPayload } from './creators';

/** Off also empties the log. */
export const changeModeDebug = withPayload<boolean>(actionTypes.CHANGE_MODE_LOG);
export const clearAllLog = withPayload(actionTypes.CLEAR_ALL_LOG);
export const changeLogStatus = withPayload<string>(actionTypes.CHANGE_LOG_STATUS);
/** A given `data` becomes the only line. */
export const changeTypeModeLog = withPayload<{ modeLog: ShowLogState['logMode']; data?: string }>(
  actionTypes.CHANGE_TYPE_MODE_LOG,
);
export const firebaseConfigLogChange = withPayload<Partial<ConfigState['logConfig']>>(
  actionTypes.FIREBASE_CONFIG_LOG_CHANGE,
);
