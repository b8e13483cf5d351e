import { settings } from '@/platform/environment/settings';
import { API_TYPES } from '@/store/protocol/endpoints';
import type { Manager } from '../manager.types';
import { SILENT, tokenRequests } from './tokenRequests';

const AT_ADDRESS = { isFullUrl: true };

/** Requests to the voice speaker: over its own access point during setup, through the cloud afterwards. */
export const voiceSpeaker = (manager: Manager) => {
  const { get, post } = tokenRequests(manager);
  const read = (url: string) => (token?: string) => manager.GET(url, undefined, token, AT_ADDRESS);
  const write = (url: string) => (body: object, token?: string) => manager.PUT(url, body, token, AT_ADDRESS);
  const change = (path: string) => (body: object) => post(path, body, SILENT);
  const changeInHome = (path: string) => (body: object) =>
    post(path, { ...body, home_id: manager._curentHomeId }, SILENT);

  return {
    tessoLogin: () =>
      manager.POST(API_TYPES.TESSO_LOGIN, settings.speakerSetup, undefined, {
        isFullUrl: true,
        silent: true,
        timeoutMs: 2000,
      }),
    tessoConfigMode: write(API_TYPES.TESSO_SET_MODE),
    tessoGetDeviceInfo: read(API_TYPES.TESSO_GET_DEVICE_INFO),
    tessoGetDeviceMode: read(API_TYPES.TESSO_GET_DEVICE_MODE),
    tessoGetSettingInfo: read(API_TYPES.TESSO_GET_SETTING_INFO),
    tessoGetWifiList: read(API_TYPES.TESSO_GET_LIST_WIFI),
    tessoSetWifi: write(API_TYPES.TESSO_SET_WIFI),

    tessoGetList: () => get(API_TYPES.TESSO_GET_LIST, { home_id: manager._curentHomeId }),
    tessoMapHome: changeInHome(API_TYPES.TESSO_MAP_HOME),
    tessoCheckReset: change(API_TYPES.TESSO_CHECK_RESET),
    tessoCheckNetwork: change(API_TYPES.TESSO_CHECK_NETWORK),
    tessoGetListVoice: () => get(API_TYPES.TESSO_GET_LIST_VOICE),
    tessoChangeVoice: change(API_TYPES.TESSO_CHANGE_VOICE),
    tessoChangeVolume: change(API_TYPES.TESSO_CHANGE_VOLUME),
    tessoMute: change(API_TYPES.TESSO_MUTE),
    tessoOnOffBluetooth: change(API_TYPES.TESSO_ON_OFF_BLUETOOH),
    tessoSetTimeSilent: change(API_TYPES.TESSO_SET_TIME_SILENT),
    tessoEdit: change(API_TYPES.TESSO_EDIT),
    tessoDelete: change(API_TYPES.TESSO_DELETE),
    tessoGetListButton: (query: object) => get(API_TYPES.TESSO_GET_LIST_BUTTON, query),
    tessoLinkButtonWithScene: changeInHome(API_TYPES.TESSO_LINK_BUTTON),
    tessoUnlinkButtonWithScene: changeInHome(API_TYPES.TESSO_UNLINK_BUTTON),
  };
};
