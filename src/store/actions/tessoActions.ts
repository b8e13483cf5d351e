import { actionTypes } from '../actionTypes';
import type { WifiNetwork } from '../slices/hcConfig';
import type { TessoButton, TessoState, TessoStatusMessage, TessoVoice } from '../slices/tesso';
import type { Id, TessoRecord } from '../types';
import { bare, withPayload } from './creators';
import type { StaticIp } from './hcConfigActions';

// Set-up of a voice speaker, at its own access point and then in the cloud.

/** `onRetry` is called when the speaker doesn't let the app in yet. */
export const tessoLogin = withPayload<{ onRetry?: () => void }>(actionTypes.TESSO_LOGIN);
export const tessoLoginSuccess = withPayload<{ access_token?: string; [field: string]: unknown }>(
  actionTypes.TESSO_LOGIN_SUCCESS,
);
export const tessoLoginFailed = bare(actionTypes.TESSO_LOGIN_FAILED);
export const tessoGetDeviceInfo = withPayload<unknown>(actionTypes.TESSO_GET_DEVICE_INFO);
export const tessoGetDeviceInfoSuccess = withPayload<TessoState['info']>(
  actionTypes.TESSO_GET_DEVICE_INFO_SUCCESS,
);
export const tessoGetDeviceInfoFailed = bare(actionTypes.TESSO_GET_DEVICE_INFO_FAILED);
export const tessoGetDeviceConfig = withPayload<unknown>(actionTypes.TESSO_GET_DEVICE_CONFIG);
export const tessoGetDeviceConfigSuccess = withPayload<TessoState['config']>(
  actionTypes.TESSO_GET_DEVICE_CONFIG_SUCCESS,
);
export const tessoGetDeviceConfigFailed = bare(actionTypes.TESSO_GET_DEVICE_CONFIG_FAILED);
export const tessoSetDeviceConfig = withPayload<unknown>(actionTypes.TESSO_SET_DEVICE_CONFIG);
export const tessoSetDeviceConfigSuccess = withPayload<unknown>(actionTypes.TESSO_SET_DEVICE_CONFIG_SUCCESS);
export const tessoSetDeviceConfigFailed = bare(actionTypes.TESSO_SET_DEVICE_CONFIG_FAILED);
export const tessoGetListWifi = withPayload(actionTypes.TESSO_GET_LIST_WIFI);
export const tessoGetListWifiSuccess = withPayload<WifiNetwork[]>(actionTypes.TESSO_GET_LIST_WIFI_SUCCESS);
export const tessoGetListWifiFailed = bare(actionTypes.TESSO_GET_LIST_WIFI_FAILED);
export const tessoSetWifi = withPayload<{
  ssid: string;
  psk: string;
  static?: boolean;
  static_info?: StaticIp;
}>(actionTypes.TESSO_SET_WIFI);
export const tessoSetWifiSuccess = withPayload<unknown>(actionTypes.TESSO_SET_WIFI_SUCCESS);
export const tessoSetWifiFailed = bare(actionTypes.TESSO_SET_WIFI_FAILED);
export const tessoGetNavigation = withPayload<TessoState['navigation']>(actionTypes.TESSO_GET_NAVIGATION);
export const tessoCheckReset = withPayload<unknown>(actionTypes.TESSO_CHECK_RESET);
export const tessoCheckResetSuccess = withPayload<unknown>(actionTypes.TESSO_CHECK_RESET_SUCCESS);
export const tessoCheckResetFailed = bare(actionTypes.TESSO_CHECK_RESET_FAILED);
export const tessoMapHome = withPayload<unknown>(actionTypes.TESSO_MAP_HOME);
export const tessoMapHomeSuccess = withPayload<TessoState['info']>(actionTypes.TESSO_MAP_HOME_SUCCESS);
export const tessoMapHomeFailed = bare(actionTypes.TESSO_MAP_HOME_FAILED);
export const tessoCheckNetwork = withPayload<unknown>(actionTypes.TESSO_CHECK_NETWORK);
export const tessoCheckNetworkSuccess = withPayload<unknown>(actionTypes.TESSO_CHECK_NETWORK_SUCCESS);
export const tessoCheckNetworkFailed = bare(actionTypes.TESSO_CHECK_NETWORK_FAILED);
export const tessoGetSettingInfo = withPayload<unknown>(actionTypes.TESSO_GET_SETTING_INFO);
export const tessoGetSettingInfoSuccess = withPayload<TessoState['defaultSetting']>(
  actionTypes.TESSO_GET_SETTING_INFO_SUCCESS,
);
export const tessoGetSettingInfoFailed = bare(actionTypes.TESSO_GET_SETTING_INFO_FAILED);

// The home's voice speakers.

export const tessoGetList = withPayload(actionTypes.TESSO_GET_LIST);
export const tessoGetListSuccess = withPayload<TessoRecord[]>(actionTypes.TESSO_GET_LIST_SUCCESS);
export const tessoGetListFailed = bare(actionTypes.TESSO_GET_LIST_FAILED);
export const tessoGetInfo = withPayload<unknown>(actionTypes.TESSO_GET_INFOR);
export const tessoGetInfoSuccess = withPayload<unknown>(actionTypes.TESSO_GET_INFOR_SUCCESS);
export const tessoGetInfoFailed = bare(actionTypes.TESSO_GET_INFOR_FAILED);
export const tessoGetListVoice = withPayload(actionTypes.TESSO_GET_LIST_VOICE);
export const tessoGetListVoiceSuccess = withPayload<TessoVoice[]>(actionTypes.TESSO_GET_LIST_VOICE_SUCCESS);
export const tessoGetListVoiceFailed = bare(actionTypes.TESSO_GET_LIST_VOICE_FAILED);
export const tessoChangeRoomSuccess = withPayload<{ tesso_id: Id; room_id: Id }>(
  actionTypes.TESSO_CHANGE_ROOM_SUCCESS,
);
export const tessoRenameSuccess = withPayload<{ tesso_id: Id; name: string }>(
  actionTypes.TESSO_RENAME_SUCCESS,
);
export const tessoChangeStatus = withPayload<TessoStatusMessage>(actionTypes.TESSO_CHANGE_STATUS);

// Their command buttons, each of which runs a scene.

export const tessoGetListButton = withPayload<{ home_id?: Id }>(actionTypes.TESSO_GET_LIST_BUTTON);
export const tessoGetListButtonSuccess = withPayload<TessoButton[]>(
  actionTypes.TESSO_GET_LIST_BUTTON_SUCCESS,
);
export const tessoGetListButtonFailed = bare(actionTypes.TESSO_GET_LIST_BUTTON_FAILED);
export const tessoMapButtonWithScene = withPayload<{ btn_ids: Id[]; rule_id: Id }>(
  actionTypes.TESSO_MAP_BUTTON_WITH_SCENE,
);
export const tessoMapButtonWithSceneSuccess = withPayload<unknown>(
  actionTypes.TESSO_MAP_BUTTON_WITH_SCENE_SUCCESS,
);
export const tessoMapButtonWithSceneFailed = bare(actionTypes.TESSO_MAP_BUTTON_WITH_SCENE_FAILED);
export const tessoUnlinkButton = withPayload<{ rule_id: Id }>(actionTypes.TESSO_UNLINK_BUTTON);
export const tessoUnlinkButtonSuccess = withPayload<unknown>(actionTypes.TESSO_UNLINK_BUTTON_SUCCESS);
export const tessoUnlinkButtonFailed = bare(actionTypes.TESSO_UNLINK_BUTTON_FAILED);
