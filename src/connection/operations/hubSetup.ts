import { settings } from '@/platform/environment/settings';
import { API_TYPES } from '@/store/protocol/endpoints';
import type { Manager, PostOptions } from '../manager.types';
import { SILENT, tokenRequests } from './tokenRequests';

const FULL_URL: PostOptions = { isFullUrl: true, silent: true };
/** The timeout is short because a hub in reach responds at once, and the callers retry until it does. */
const SHORT_TIMEOUT: PostOptions = { isFullUrl: true, silent: true, timeoutMs: 2000 };

/** Sets up a hub: first over its own access point, then in the cloud. */
export const hubSetup = (manager: Manager) => {
  const { post } = tokenRequests(manager);
  return {
    loginLocal: () => manager.POST(API_TYPES.CONFIG_LOGIN_LOCAL, settings.hubSetup, undefined, SHORT_TIMEOUT),
    getWifiList: (token?: string) => manager.GET(API_TYPES.CONFIG_GET_WIFI_LIST, undefined, token, FULL_URL),
    configWifi: (body: object, token?: string) =>
      manager.POST(API_TYPES.CONFIG_SETUP_WIFI, body, token, FULL_URL),
    configLan: (body: object, token?: string) =>
      manager.POST(API_TYPES.CONFIG_SETUP_LAN, body, token, FULL_URL),
    config3G: (
      apn: string,
      pin: string,
      user: string,
      pass: string,
      dial_number: string,
      timezone: string,
      timestamp: number,
      token?: string,
    ) =>
      manager.POST(
        API_TYPES.CONFIG_SETUP_3G,
        { apn, pin, user, pass, dial_number, timezone, timestamp },
        token,
        FULL_URL,
      ),

    /** Checks whether the hub has reached the internet. */
    checkHCNetwork: (body: object) => post(API_TYPES.CONFIG_CHECK_WIFI_CODE, body, SILENT),
    addMacToHome: (body: object) => post(API_TYPES.CONFIG_ADD_MAC_TO_HOME, body, SILENT),

    /**
     * Logs in to a G1 hub. `atHub`: use the current home's hub, not the hub whose access point the phone has joined.
     */
    loginLocalHCG1: (atHub?: boolean) =>
      manager.POST(
        manager.getFullUrlConfigLocal(API_TYPES.HCG1_LOGIN_LOCAL, atHub),
        settings.hubSetup,
        undefined,
        SHORT_TIMEOUT,
      ),
    /** Fetches the secret for the G1 hub's MQTT connection. */
    authenLocalHCG1: (token: string) =>
      manager.POST(
        manager.getFullUrlConfigLocal(API_TYPES.HCG1_AUTHEN_LOCAL, true),
        { userid: manager._currentUserid, token_key: manager._currentTokenLocal },
        token,
        SHORT_TIMEOUT,
      ),
  };
};
