/*
 * Creates the actions for voice speakers: setting one up, working with those that are set up, and
 * linking their command buttons to scenes. Most steps have a request, a success and a failure
 * action, and the creators don't enforce any order between steps. Many payloads are `unknown`;
 * because `undefined` fits that type, those creators also compile without an argument, and the
 * compiler checks nothing about what is passed.
 */
import { actionTypes } from '../actionTypes';
import type { WifiNetwork } from '../slices/hcConfig';
import type { TessoButton, TessoState, TessoStatusMessage, TessoVoice } from '../slices/tesso';
import type { Id, TessoRecord } from '../types';
import { withoutPayload, withPayload } from './creators';
import type { StaticIp } from './hcConfigActions';

// Set-up of a voice speaker: first through its own access point, then in the cloud.

/** `onRetry` is called if the speaker refuses the sign-in or doesn't enter set-up mode. */
export const tessoLogin = withPayload(actionTypes.TESSO_LOGIN)<{ onRetry?: () => void }>();
/**
 * Passes `onRetry` on from `tessoLogin`, so it can still be called if a step after the sign-in
 * fails.
 */
export const tessoLoginSuccess = withPayload(actionTypes.TESSO_LOGIN_SUCCESS)<{
  /**
   * Optional, so a handler has to cope with a sign-in result that has no token.
   */
  access_token?: string;
  onRetry?: () => void;
}>();
export const tessoLoginFailed = withoutPayload(actionTypes.TESSO_LOGIN_FAILED);
export const tessoGetDeviceInfo = withPayload(actionTypes.TESSO_GET_DEVICE_INFO)<unknown>();
/**
 * Has the same payload type as `tessoMapHomeSuccess`, so both can supply the `info` of the state.
 */
export const tessoGetDeviceInfoSuccess = withPayload(actionTypes.TESSO_GET_DEVICE_INFO_SUCCESS)<
  TessoState['info']
>();
export const tessoGetDeviceInfoFailed = withoutPayload(actionTypes.TESSO_GET_DEVICE_INFO_FAILED);
export const tessoGetDeviceConfig = withPayload(actionTypes.TESSO_GET_DEVICE_CONFIG)<unknown>();
export const tessoGetDeviceConfigSuccess = withPayload(actionTypes.TESSO_GET_DEVICE_CONFIG_SUCCESS)<
  TessoState['config']
>();
export const tessoGetDeviceConfigFailed = withoutPayload(actionTypes.TESSO_GET_DEVICE_CONFIG_FAILED);
/**
 * Since the payload is `unknown`, `tessoSetDeviceConfig()` compiles too and gives an action whose
 * `payload` is undefined. The caller has to make sure that a configuration is passed.
 */
export const tessoSetDeviceConfig = withPayload(actionTypes.TESSO_SET_DEVICE_CONFIG)<unknown>();
export const tessoSetDeviceConfigSuccess = withPayload(
  actionTypes.TESSO_SET_DEVICE_CONFIG_SUCCESS,
)<unknown>();
export const tessoSetDeviceConfigFailed = withoutPayload(actionTypes.TESSO_SET_DEVICE_CONFIG_FAILED);
export const tessoGetListWifi = withPayload(actionTypes.TESSO_GET_LIST_WIFI)();
export const tessoGetListWifiSuccess = withPayload(actionTypes.TESSO_GET_LIST_WIFI_SUCCESS)<WifiNetwork[]>();
export const tessoGetListWifiFailed = withoutPayload(actionTypes.TESSO_GET_LIST_WIFI_FAILED);
/**
 * Takes one object, while `setupWifi` for hubs takes separate arguments and calls the password
 * `password`, not `psk`.
 */
export const tessoSetWifi = withPayload(actionTypes.TESSO_SET_WIFI)<{
  ssid: string;
  /**
   * Optional, so a network can be given without a key.
   */
  psk?: string;
  /**
   * The compiler doesn't tie this flag to `static_info`, so the caller has to keep the two in
   * agreement.
   */
  static?: boolean;
  /**
   * If present, it needs all four addresses: `ip`, `dns`, `gateway` and `netmask`. `setupLan` is
   * looser and accepts some of them.
   */
  static_info?: StaticIp;
}>();
export const tessoSetWifiSuccess = withPayload(actionTypes.TESSO_SET_WIFI_SUCCESS)<unknown>();
export const tessoSetWifiFailed = withoutPayload(actionTypes.TESSO_SET_WIFI_FAILED);
/**
 * Despite its name, this carries a value of the state's `navigation` type and has no success or
 * failure action.
 */
export const tessoGetNavigation = withPayload(actionTypes.TESSO_GET_NAVIGATION)<TessoState['navigation']>();
export const tessoCheckReset = withPayload(actionTypes.TESSO_CHECK_RESET)<unknown>();
export const tessoCheckResetSuccess = withPayload(actionTypes.TESSO_CHECK_RESET_SUCCESS)<unknown>();
export const tessoCheckResetFailed = withoutPayload(actionTypes.TESSO_CHECK_RESET_FAILED);
export const tessoMapHome = withPayload(actionTypes.TESSO_MAP_HOME)<unknown>();
export const tessoMapHomeSuccess = withPayload(actionTypes.TESSO_MAP_HOME_SUCCESS)<TessoState['info']>();
export const tessoMapHomeFailed = withoutPayload(actionTypes.TESSO_MAP_HOME_FAILED);
export const tessoCheckNetwork = withPayload(actionTypes.TESSO_CHECK_NETWORK)<unknown>();
export const tessoCheckNetworkSuccess = withPayload(actionTypes.TESSO_CHECK_NETWORK_SUCCESS)<unknown>();
export const tessoCheckNetworkFailed = withoutPayload(actionTypes.TESSO_CHECK_NETWORK_FAILED);
export const tessoGetSettingInfo = withPayload(actionTypes.TESSO_GET_SETTING_INFO)<unknown>();
/**
 * Typed after the state's `defaultSetting`, so changing that field there changes what may be
 * delivered here.
 */
export const tessoGetSettingInfoSuccess = withPayload(actionTypes.TESSO_GET_SETTING_INFO_SUCCESS)<
  TessoState['defaultSetting']
>();
export const tessoGetSettingInfoFailed = withoutPayload(actionTypes.TESSO_GET_SETTING_INFO_FAILED);

// Actions for voice speakers that have been set up.

export const tessoGetList = withPayload(actionTypes.TESSO_GET_LIST)();
/**
 * Delivers whole records, unlike `tessoChangeRoomSuccess` and `tessoRenameSuccess`, which carry an
 * id and the one changed value.
 */
export const tessoGetListSuccess = withPayload(actionTypes.TESSO_GET_LIST_SUCCESS)<TessoRecord[]>();
export const tessoGetListFailed = withoutPayload(actionTypes.TESSO_GET_LIST_FAILED);
export const tessoGetInfo = withPayload(actionTypes.TESSO_GET_INFOR)<unknown>();
export const tessoGetInfoSuccess = withPayload(actionTypes.TESSO_GET_INFOR_SUCCESS)<unknown>();
export const tessoGetInfoFailed = withoutPayload(actionTypes.TESSO_GET_INFOR_FAILED);
export const tessoGetListVoice = withPayload(actionTypes.TESSO_GET_LIST_VOICE)();
export const tessoGetListVoiceSuccess = withPayload(actionTypes.TESSO_GET_LIST_VOICE_SUCCESS)<TessoVoice[]>();
export const tessoGetListVoiceFailed = withoutPayload(actionTypes.TESSO_GET_LIST_VOICE_FAILED);
/**
 * Only the success has an action here; there is none to request the change or to report its
 * failure. The same goes for renaming.
 */
export const tessoChangeRoomSuccess = withPayload(actionTypes.TESSO_CHANGE_ROOM_SUCCESS)<{
  tesso_id: Id;
  room_id: Id;
}>();
export const tessoRenameSuccess = withPayload(actionTypes.TESSO_RENAME_SUCCESS)<{
  tesso_id: Id;
  name: string;
}>();
/**
 * Carries a status message rather than a full record, and has no success or failure action.
 */
export const tessoChangeStatus = withPayload(actionTypes.TESSO_CHANGE_STATUS)<TessoStatusMessage>();

// The voice speakers' command buttons. Each one runs a scene.

export const tessoGetListButton = withPayload(actionTypes.TESSO_GET_LIST_BUTTON)<{ home_id?: Id }>();
export const tessoGetListButtonSuccess = withPayload(actionTypes.TESSO_GET_LIST_BUTTON_SUCCESS)<
  TessoButton[]
>();
export const tessoGetListButtonFailed = withoutPayload(actionTypes.TESSO_GET_LIST_BUTTON_FAILED);
/**
 * Links several buttons to one scene at once: `{ btn_ids: [3, 5], rule_id: 12 }` asks for buttons
 * 3 and 5 to run scene 12.
 */
export const tessoMapButtonWithScene = withPayload(actionTypes.TESSO_MAP_BUTTON_WITH_SCENE)<{
  btn_ids: Id[];
  rule_id: Id;
}>();
/**
 * The result is untyped, so it doesn't promise a handler the button ids or the scene id from the
 * request.
 */
export const tessoMapButtonWithSceneSuccess = withPayload(
  actionTypes.TESSO_MAP_BUTTON_WITH_SCENE_SUCCESS,
)<unknown>();
export const tessoMapButtonWithSceneFailed = withoutPayload(actionTypes.TESSO_MAP_BUTTON_WITH_SCENE_FAILED);
/**
 * Names only the scene, not its buttons, so a caller can't ask to unlink just one of several
 * buttons.
 */
export const tessoUnlinkButton = withPayload(actionTypes.TESSO_UNLINK_BUTTON)<{ rule_id: Id }>();
export const tessoUnlinkButtonSuccess = withPayload(actionTypes.TESSO_UNLINK_BUTTON_SUCCESS)<unknown>();
export const tessoUnlinkButtonFailed = withoutPayload(actionTypes.TESSO_UNLINK_BUTTON_FAILED);
