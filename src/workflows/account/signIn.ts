import { call, delay, put, select } from 'redux-saga/effects';
import { connection } from '@/connection';
import { isOk, loading, showBanner, showFailure } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import * as authActions from '@/store/actions/authActions';
import * as homeActions from '@/store/actions/homeActions';
import type { ActionOf } from '@/store/appAction';
import { launchSettings } from '@/store/launchSettings';
import { API_STATUS } from '@/store/protocol/endpoints';
import type { RootState } from '@/store/rootState';
import { decodeToken } from '@/store/services/token';
import type { ConfigState } from '@/store/slices/config';
import type { ApiResult } from '@/store/types';
import { commonStrings } from '@/strings';
import { readConfig, requestWhileSignedIn } from '../effects';

/** Leads from the loading screen to the intro, to the sign-in screen or back into the last session. */
export function* autoLogin() {
  const { firstInstall, token, autoLogin, user }: ConfigState = yield select(readConfig);
  yield delay(1);
  if (firstInstall) {
    navigation.open('appIntro');
    return;
  }
  const { isDemo, userid } = decodeToken(token ?? '');
  // After an automatic restart of the app, every session continues. After any other start, demo sessions and sessions
  // without "Remember me" end.
  const wasRestarted = String(userid) === launchSettings.user;
  if (token && (wasRestarted || (autoLogin && !isDemo))) {
    if (isDemo) connection.setDemoMode(true);
    yield* startSession({ data: user });
    return;
  }
  // After the sign-out, the app opens its loading screen, which starts this workflow again, without a token.
  if (token) yield put(authActions.logOut());
  else navigation.open('login');
}

export function* login({ payload }: ActionOf<'LOGIN_ACTION'>) {
  const { email, phonenumber, password, callbackLogin } = payload;
  const data = { email, phonenumber, password };
  loading.show();
  try {
    const response: ApiResult = yield call(connection.login, data);
    if (isOk(response)) {
      yield* startSession({ token: response.data.access_token, data });
      return;
    }
    loading.hide();
    // The status code for an unverified email address is a string. As a number, the same digits mean another error.
    if (!response.success && (response.statusCode as unknown) === API_STATUS.VALID_EMAIL) {
      callbackLogin?.();
      return;
    }
    showBanner(response.message || commonStrings.errorInternet, { type: 'error' });
  } catch {
    loading.hide();
    showBanner(commonStrings.errorInternet, { type: 'error' });
  }
  yield put(authActions.loginFailed());
}

function* startSession(identity: Parameters<typeof authActions.loginSuccess>[0]) {
  yield put(authActions.loginSuccess(identity));
  yield* loadHomeList();
  // The user may have signed out while the list was loading.
  const isSignedIn: boolean = yield select(({ authen }: RootState) => authen.loginSuccess);
  if (isSignedIn) yield put(authActions.getUserInfo());
}

/** Shows the stored homes and refreshes them. If there are none, waits for the list from the cloud. */
function* loadHomeList() {
  const { homes }: ConfigState = yield select(readConfig);
  if (homes.length > 0) {
    yield put(homeActions.getListHomeSuccess(homes));
    yield put(homeActions.refreshListHome());
    return;
  }
  loading.show();
  yield put(homeActions.getListHome());
  try {
    const response: ApiResult | undefined = yield* requestWhileSignedIn(connection.getListHome);
    loading.hide();
    if (!response) return;
    if (isOk(response)) {
      yield put(homeActions.getListHomeSuccess(response.data));
      return;
    }
    showFailure(response);
    yield put(homeActions.getListHomeFailed());
    navigation.open('listHome');
  } catch {
    loading.hide();
    yield put(homeActions.getListHomeFailed());
    showBanner(commonStrings.errorInternet, { type: 'error' });
    navigation.open('login');
  }
}
