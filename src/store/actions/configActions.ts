import { type Language, setStringsLanguage } from '@/strings';
import { actionTypes } from '../actionTypes';
import type { DisplayType } from '../displaySizes';
import type { ConfigState, Country } from '../slices/config';
import type { ActionRecord } from '../types';
import { bare, withPayload } from './creators';

/** Switches every text of the app before the action is dispatched. */
export const setLanguage = (payload: Language): ActionRecord => {
  setStringsLanguage(payload);
  return { type: actionTypes.SET_LANGUAGE, payload };
};

export const setVibrate = withPayload<boolean>(actionTypes.SET_VIBRATE);
export const clearCacheListHome = bare(actionTypes.CLEAR_CACHE_LIST_HOME);
export const setTheme = withPayload<string>(actionTypes.SET_THEME);
export const setTypeDisplay = withPayload<Partial<DisplayType>>(actionTypes.SET_TYPE_DISPLAY);
export const setNotify = withPayload<boolean>(actionTypes.SET_NOTIFYCATION);
export const setOrientation = withPayload<ConfigState['orientation']>(actionTypes.SET_ORIENTATION);
export const setFirstInstall = withPayload<boolean>(actionTypes.SET_FIRST_INSTALL);
export const showHideStatusBar = withPayload<boolean>(actionTypes.SET_SHOW_HIDE_STATUS_BAR);
/** Without a value it toggles. */
export const rememberAccount = withPayload<boolean | undefined>(actionTypes.REMEMBER_ACCOUNT);
export const changeCountry = withPayload<Country>(actionTypes.CHANGE_COUNTRY);
export const setImageBackground = withPayload<Partial<ConfigState['customTheme']>>(
  actionTypes.SET_IMAGE_BACKGROUND,
);
export const changeServerType = withPayload<string>(actionTypes.SERVER_CHANGE_TYPE);
export const changeTypeConnection = withPayload<ConfigState['typeConnection']>(
  actionTypes.CHANGE_TYPE_CONNECTION,
);
export const setTypeConnection = withPayload<ConfigState['typeConnection']>(actionTypes.SET_TYPE_CONNECTION);
export const enableVoiceService = withPayload<boolean>(actionTypes.ENABLE_VOICE_SERVICE);
export const enableVoiceServiceSuccess = withPayload<boolean>(actionTypes.ENABLE_VOICE_SERVICE_SUCCESS);
export const enableVoiceServiceFailed = bare(actionTypes.ENABLE_VOICE_SERVICE_FAILED);
export const changeEngineerMode = bare(actionTypes.CHANGE_ENGINEER_MODE);
export const logsChangeType = bare(actionTypes.LOGS_CHANGE_TYPE);
export const changeSettingSortRoom = bare(actionTypes.CHANGE_SETTING_SORT_ROOM);
