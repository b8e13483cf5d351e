import { put, select } from 'redux-saga/effects';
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
import * as tessoActions from '@/store/actions/tessoActions';
import type { ActionOf, AppAction } from '@/store/appAction';
import type { TessoState } from '@/store/slices/tesso';
import type { ApiResult } from '@/store/types';
import { tessoStrings } from '@/strings';
import { dispatch, readTesso, requestAndDispatch, requestSafely, whileSignedIn } from '../effects';

// Steps while the phone is connected to the speaker's own access point.

/** Logs in to the speaker. If the login fails, calls `onRetry`, with which the set-up screen tries again. */
export function* login({ payload }: ActionOf<'TESSO_LOGIN'>) {
  const { success, data } = yield* requestSafely(connection.tessoLogin);
  if (success) yield put(tessoActions.tessoLoginSuccess({ ...data, ...payload }));
  else payload?.onRetry?.();
}

export function* enterConfigMode({ payload }: ActionOf<'TESSO_LOGIN_SUCCESS'>) {
  const mode = { dev_func: ['tesso'], epoc_time: Date.now() };
  const { success, data } = yield* requestSafely(() =>
    connection.tessoConfigMode(mode, payload?.access_token),
  );
  if (!success) {
    yield put(tessoActions.tessoSetDeviceConfigFailed());
    payload?.onRetry?.();
    return;
  }
  yield put(tessoActions.tessoSetDeviceConfigSuccess(data));
  yield put(tessoActions.tessoGetDeviceInfo());
  yield put(tessoActions.tessoGetDeviceConfig());
  yield put(tessoActions.tessoGetSettingInfo());
}

function* getTessoState() {
  const state: TessoState = yield select(readTesso);
  return state;
}

const createLoader = (
  request: (token?: string) => Promise<ApiResult>,
  successAction: (data: ApiResult['data']) => AppAction,
  failureAction: () => AppAction,
) =>
  function* () {
    const { token } = yield* getTessoState();
    yield* requestAndDispatch(() => request(token), successAction, failureAction, hasSucceeded);
  };

export const getDeviceInfo = createLoader(
  connection.tessoGetDeviceInfo,
  tessoActions.tessoGetDeviceInfoSuccess,
  tessoActions.tessoGetDeviceInfoFailed,
);
export const getDeviceConfig = createLoader(
  connection.tessoGetDeviceMode,
  tessoActions.tessoGetDeviceConfigSuccess,
  tessoActions.tessoGetDeviceConfigFailed,
);
export const getSettingInfo = createLoader(
  connection.tessoGetSettingInfo,
  tessoActions.tessoGetSettingInfoSuccess,
  tessoActions.tessoGetSettingInfoFailed,
);
/** Fetches the Wi-Fi networks that the speaker can see. */
export const getWifiList = createLoader(
  connection.tessoGetWifiList,
  tessoActions.tessoGetListWifiSuccess,
  tessoActions.tessoGetListWifiFailed,
);

/**
 * Sends the speaker its Wi-Fi settings. The speaker then closes its access point, and the phone has to join the home's
 * network, too. The loading overlay stays until the cloud has seen the speaker.
 */
export const setWifi = whileSignedIn(function* ({ payload }: ActionOf<'TESSO_SET_WIFI'>) {
  loading.show(tessoStrings.sendingSettings);
  // The cloud identifies the speaker by its MAC address, which the phone can't request once the access point is closed.
  if (!(yield* getTessoState()).info.macAddr) yield* getDeviceInfo();
  const { token, config, info } = yield* getTessoState();
  const response: ApiResult = info.macAddr
    ? yield* requestSafely(() => connection.tessoSetWifi(payload, token))
    : { success: false };
  // A missing response may mean success, because the speaker closes its access point once it has the settings.
  const isSilent = response.statusCode === NO_RESPONSE_STATUS;
  if (!response.success && !isSilent) {
    loading.hide();
    showMessage(getFailureReason(response, tessoStrings.contentConfigWifiFailed), {
      title: tessoStrings.titleConfigWifiFailed,
    });
    return;
  }
  const next = tessoStrings.connectToWifi(payload.ssid);
  showMessageWithLoading(isSilent ? `${tessoStrings.speakerNotResponding} ${next}` : next, {
    title: isSilent ? tessoStrings.notification : tessoStrings.success,
    okText: tessoStrings.continue,
    onOk() {
      const wasReset = config.WORKING_MODE === 'reset';
      dispatch(wasReset ? tessoActions.tessoCheckReset() : tessoActions.tessoMapHome());
      openWifiSettings().catch(console.warn);
    },
  });
});
