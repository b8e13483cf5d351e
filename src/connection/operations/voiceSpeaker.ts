import { settings } from '@/platform/environment/settings';
import { API_TYPES } from '@/store/protocol/endpoints';
import type { Manager } from '../manager.types';
import { SILENT, tokenRequests } from './tokenRequests';

const FULL_URL = { isFullUrl: true };

/** Requests to the voice speaker: over its own access point during setup, through the cloud afterwards. */
export const voiceSpeaker = (manager: Manager) => {
  const { get, post } = tokenRequests(manager);
  const createGetRequest = (url: string) => (token?: string) => manager.GET(url, undefined, token, FULL_URL);
  const createPutRequest = (url: string) => (body: object, token?: string) =>
    manager.PUT(url, body, token, FULL_URL);
  const createPostRequest = (path: string) => (body: object) => post(path, body, SILENT);
  const createHomeRequest = (path: string) => (body: object) =>
    post(path, { ...body, home_id: manager._curentHomeId }, SILENT);

  return {
    tessoLogin: () =>
      manager.POST(API_TYPES.TESSO_LOGIN, settings.speakerSetup, undefined, {
        isFullUrl: true,
        silent: true,
        timeoutMs: 2000,
      }),
    tessoConfigMode: createPutRequest(API_TYPES.TESSO_SET_MODE),
    tessoGetDeviceInfo: createGetRequest(API_TYPES.TESSO_GET_DEVICE_INFO),
    tessoGetDeviceMode: createGetRequest(API_TYPES.TESSO_GET_DEVICE_MODE),
    tessoGetSettingInfo: createGetRequest(API_TYPES.TESSO_GET_SETTING_INFO),
    tessoGetWifiList: createGetRequest(API_TYPES.TESSO_GET_LIST_WIFI),
    tessoSetWifi: createPutRequest(API_TYPES.TESSO_SET_WIFI),

    tessoGetList: () => get(API_TYPES.TESSO_GET_LIST, { home_id: manager._curentHomeId }),
    tessoMapHome: createHomeRequest(API_TYPES.TESSO_MAP_HOME),
    tessoCheckReset: createPostRequest(API_TYPES.TESSO_CHECK_RESET),
    tessoCheckNetwork: createPostRequest(API_TYPES.TESSO_CHECK_NETWORK),
    tessoGetListVoice: () => get(API_TYPES.TESSO_GET_LIST_VOICE),
    tessoChangeVoice: createPostRequest(API_TYPES.TESSO_CHANGE_VOICE),
    tessoChangeVolume: createPostRequest(API_TYPES.TESSO_CHANGE_VOLUME),
    tessoMute: createPostRequest(API_TYPES.TESSO_MUTE),
    tessoOnOffBluetooth: createPostRequest(API_TYPES.TESSO_ON_OFF_BLUETOOH),
    tessoSetTimeSilent: createPostRequest(API_TYPES.TESSO_SET_TIME_SILENT),
    tessoEdit: createPostRequest(API_TYPES.TESSO_EDIT),
    tessoDelete: createPostRequest(API_TYPES.TESSO_DELETE),
    tessoGetListButton: (query: object) => get(API_TYPES.TESSO_GET_LIST_BUTTON, query),
    tessoLinkButtonWithScene: createHomeRequest(API_TYPES.TESSO_LINK_BUTTON),
    tessoUnlinkButtonWithScene: createHomeRequest(API_TYPES.TESSO_UNLINK_BUTTON),
  };
};
