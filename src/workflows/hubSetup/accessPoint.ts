import { delay, put, select } from 'redux-saga/effects';
import { connection } from '@/connection';
import { navigation } from '@/handles/navigation';
import * as hcConfigActions from '@/store/actions/hcConfigActions';
import type { HcConfigState } from '@/store/slices/hcConfig';
import { readHubSetup, requestSafely } from '../effects';

const LOGIN_AGAIN_AFTER_MS = 1000;

/** Logs in to the hub. Retries until the phone has joined the hub's access point, or the user closes the screen. */
export function* loginLocal() {
  const { success, data } = yield* requestSafely(connection.loginLocal);
  const { macHcCurrentChange }: HcConfigState = yield select(readHubSetup);
  if (success && (!macHcCurrentChange || macHcCurrentChange === data?.mac)) {
    yield put(hcConfigActions.loginSuccess(data));
    return;
  }
  yield delay(LOGIN_AGAIN_AFTER_MS);
  if (navigation.currentKey() === 'setupTuts2') yield put(hcConfigActions.login());
}

/** Fetches the Wi-Fi networks that the hub can see. */
export function* fetchWifiList() {
  const { token }: HcConfigState = yield select(readHubSetup);
  const { success, data } = yield* requestSafely(() => connection.getWifiList(token));
  yield put(hcConfigActions.fetchWifiListSuccess(success ? data : []));
}
