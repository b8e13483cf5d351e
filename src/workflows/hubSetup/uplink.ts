import { select } from 'redux-saga/effects';
import { connection } from '@/connection';
import {
  getFailureReason,
  hasSucceeded,
  loading,
  NO_RESPONSE_STATUS,
  showMessage,
  showMessageWithLoading,
} from '@/handles/feedback';
import { openWifiSettings } from '@/platform/phone/links';
import * as hcConfigActions from '@/store/actions/hcConfigActions';
import type { ActionOf, AppAction } from '@/store/appAction';
import type { HcConfigState } from '@/store/slices/hcConfig';
import type { ApiResult } from '@/store/types';
import { hcStrings } from '@/strings';
import { dispatch, readHubSetup, requestSafely, whileSignedIn } from '../effects';

interface Uplink {
  send: (token?: string) => Promise<ApiResult>;
  isSuccess?: (response: ApiResult) => boolean;
  message: string;
  failureTitle: string;
  /** Returns the action creator of the next step: waiting until a known hub is online again, or adding a new hub. */
  next: (isKnownHub: boolean) => (response: hcConfigActions.NetworkSetupResponse) => AppAction;
}

export const setUpWifi = whileSignedIn(
  ({ payload: { ssid, password, is_new, staticIp } }: ActionOf<'CONFIG_SET_WIFI'>) =>
    connectHub({
      send: (token) =>
        connection.configWifi(
          {
            ssid,
            password,
            is_new,
            network_mode: staticIp ? 1 : 0,
            static_info: staticIp,
            timestamp: Date.now(),
          },
          token,
        ),
      message: hcStrings.contentConfigWifiSuccess(ssid),
      failureTitle: hcStrings.titleConfigWifiFailed,
      next: (isKnownHub) => (isKnownHub ? hcConfigActions.checkHCNetwork : hcConfigActions.setupWifiComplete),
    }),
);

export const setUpLan = whileSignedIn(({ payload }: ActionOf<'CONFIG_SET_LAN'>) => {
  const { ip_mode, timezone, ip, netmask, gateway, dns } = payload;
  const static_info = { ip, netmask, gateway, dns };
  return connectHub({
    send: (token) =>
      connection.configLan({ timezone, timestamp: Date.now(), network_mode: ip_mode, static_info }, token),
    message: hcStrings.titleSetupWifiSuccess4,
    failureTitle: hcStrings.titleSetupFailed,
    next: (isKnownHub) => (isKnownHub ? hcConfigActions.checkHCNetwork : hcConfigActions.setupLanComplete),
  });
});

export const setUp3G = whileSignedIn(
  ({ payload: { apn, pin, user, pass, dial_number, timezone } }: ActionOf<'CONFIG_SET_3G'>) =>
    connectHub({
      send: (token) => connection.config3G(apn, pin, user, pass, dial_number, timezone, Date.now(), token),
      isSuccess: ({ success, data }) => success && Boolean(data),
      message: hcStrings.titleSetupWifiSuccess4,
      failureTitle: hcStrings.titleSetupFailed,
      next: () => hcConfigActions.setup3GComplete,
    }),
);

/**
 * Sends a hub its network settings. The hub then closes its access point, and the phone has to return to its own
 * network. The loading overlay stays until the cloud has seen the hub.
 */
function* connectHub({ send, isSuccess = hasSucceeded, message, failureTitle, next }: Uplink) {
  loading.show(hcStrings.sendingSettings);
  const { token, macHcCurrentChange }: HcConfigState = yield select(readHubSetup);
  const response = yield* requestSafely(() => send(token));
  if (!isSuccess(response)) {
    loading.hide();
    const { hubNotResponding, contentConfigWifiFailed } = hcStrings;
    // A missing response may mean success, because the hub closes its access point once it has the settings.
    const isSilent = response.statusCode === NO_RESPONSE_STATUS;
    // A successful response to the 3G settings counts as a failure if it has no data. Such a response contains no error
    // message.
    const reason = response.success
      ? contentConfigWifiFailed
      : getFailureReason(response, contentConfigWifiFailed);
    showMessage(isSilent ? hubNotResponding : reason, { title: failureTitle });
    return;
  }
  showMessageWithLoading(message, {
    title: hcStrings.titleConfigWifiSuccess,
    okText: hcStrings.continue,
    onOk() {
      dispatch(next(Boolean(macHcCurrentChange))(response.data));
      openWifiSettings().catch(console.warn);
    },
  });
}
