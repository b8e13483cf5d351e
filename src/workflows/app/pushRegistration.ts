import { call, put, select } from 'redux-saga/effects';
import { connection } from '@/connection';
import { isOk } from '@/handles/feedback';
import { push } from '@/platform/phone/push';
import * as pushActions from '@/store/actions/pushActions';
import type { ConfigState } from '@/store/slices/config';
import type { ApiResult } from '@/store/types';
import { settingStrings } from '@/strings';
import { readConfig, whileSignedIn } from '../effects';

export function* startPush() {
  yield put(pushActions.addUserIdDevice());
  const { notify }: ConfigState = yield select(readConfig);
  if (notify) void push.setSubscription(true, settingStrings.changeNotification);
}

/** Registers the phone with the cloud for the account's push messages. */
export const registerPhone = whileSignedIn(function* () {
  const { notificationDevice, token }: ConfigState = yield select(readConfig);
  const { userId, token: registered } = notificationDevice;
  if (!token || !userId || registered === userId) return;
  const response: ApiResult = yield call(connection.addUserIdDevice, { token: userId });
  if (isOk(response)) yield put(pushActions.addUserIdDeviceSuccess({ token: userId }));
});

/** Unregisters the phone. The request has to be sent at once, because the sign-out that follows removes the token. */
export function* unregisterPhone() {
  const { notificationDevice }: ConfigState = yield select(readConfig);
  const { userId } = notificationDevice;
  if (!userId) return;
  const response: ApiResult = yield call(connection.removeUserIdDevice, { token: userId });
  if (isOk(response)) yield put(pushActions.removeUserIdDeviceSuccess({ token: userId }));
}
