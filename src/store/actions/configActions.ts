/*
 * Creates the actions that change the app's settings, such as language, theme, orientation,
 * country and type of connection. The creators build plain objects that take effect only when they
 * are dispatched; `setLanguage` is the exception, since the call itself already changes the
 * strings. Several payload types are taken from `ConfigState`, so a change to that type also
 * changes what callers may pass here.
 */
import { type Language, setStringsLanguage } from '@/strings';
import { actionTypes } from '../actionTypes';
import type { DisplayType } from '../displaySizes';
import type { ServerType } from '../launchSettings';
import type { ConfigState, Country } from '../slices/config';
import { withoutPayload, withPayload } from './creators';

/** Creates the action and immediately switches all texts of the app to the language. */
export const setLanguage = (payload: Language) => {
  // Runs before the action exists, so code that reacts to the dispatched action already reads the
  // new texts. Calling the creator without dispatching its result still switches the texts.
  setStringsLanguage(payload);
  return { type: actionTypes.SET_LANGUAGE, payload };
};

export const setVibrate = withPayload(actionTypes.SET_VIBRATE)<boolean>();
export const clearCacheListHome = withoutPayload(actionTypes.CLEAR_CACHE_LIST_HOME);
export const setTheme = withPayload(actionTypes.SET_THEME)<string>();
/**
 * `Partial` lets a caller pass only the fields of the display type that it has.
 */
export const setTypeDisplay = withPayload(actionTypes.SET_TYPE_DISPLAY)<Partial<DisplayType>>();
export const setNotify = withPayload(actionTypes.SET_NOTIFYCATION)<boolean>();
export const setOrientation = withPayload(actionTypes.SET_ORIENTATION)<ConfigState['orientation']>();
export const setFirstInstall = withPayload(actionTypes.SET_FIRST_INSTALL)<boolean>();
export const showHideStatusBar = withPayload(actionTypes.SET_SHOW_HIDE_STATUS_BAR)<boolean>();
/** Toggles the setting when called without a value. */
export const rememberAccount = withPayload(actionTypes.REMEMBER_ACCOUNT)<boolean | undefined>();
export const changeCountry = withPayload(actionTypes.CHANGE_COUNTRY)<Country>();
export const setImageBackground = withPayload(actionTypes.SET_IMAGE_BACKGROUND)<
  Partial<ConfigState['customTheme']>
>();
export const changeServerType = withPayload(actionTypes.SERVER_CHANGE_TYPE)<ServerType>();
/**
 * Takes the same values as `setTypeConnection` but has another action type, so a handler of one
 * doesn't see the other.
 */
export const changeTypeConnection = withPayload(actionTypes.CHANGE_TYPE_CONNECTION)<
  ConfigState['typeConnection']
>();
export const setTypeConnection = withPayload(actionTypes.SET_TYPE_CONNECTION)<
  ConfigState['typeConnection']
>();
/**
 * The outcome is reported separately: the success action carries a boolean again, while the
 * failure action carries neither the requested value nor a reason.
 */
export const enableVoiceService = withPayload(actionTypes.ENABLE_VOICE_SERVICE)<boolean>();
export const enableVoiceServiceSuccess = withPayload(actionTypes.ENABLE_VOICE_SERVICE_SUCCESS)<boolean>();
export const enableVoiceServiceFailed = withoutPayload(actionTypes.ENABLE_VOICE_SERVICE_FAILED);
/**
 * Has no payload, so a caller can't ask for a particular mode, only for a change.
 */
export const changeEngineerMode = withoutPayload(actionTypes.CHANGE_ENGINEER_MODE);
export const logsChangeType = withoutPayload(actionTypes.LOGS_CHANGE_TYPE);
export const changeSettingSortRoom = withoutPayload(actionTypes.CHANGE_SETTING_SORT_ROOM);
