import { call, put } from 'redux-saga/effects';
import { connection } from '@/connection';
import { hasSucceeded, isOk, loading, runWithLoading, showBanner } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import * as authActions from '@/store/actions/authActions';
import type { ActionOf } from '@/store/appAction';
import type { ApiResult } from '@/store/types';
import { commonStrings } from '@/strings';

export function* register({ payload }: ActionOf<'REGESTER'>) {
  const { phonenumber, email, password, password_confirm, onDone } = payload;
  loading.show();
  try {
    const response: ApiResult = yield call(connection.register, {
      phonenumber,
      email,
      password,
      password_confirm,
    });
    loading.hide();
    if (!response.success) return;
    const { verify_code } = response.data;
    onDone?.(verify_code);
  } catch {
    loading.hide();
    yield put(authActions.registerFailed());
    showBanner(commonStrings.errorInternet, { type: 'error' });
  }
}

// The next two workflows are plain functions instead of generators. A second press would cancel a running generator,
// and the response to the first request would be ignored.

export function resendVerifyCode({ payload }: ActionOf<'REGISTER_RESEND_VERIFYCODE'>): void {
  void runWithLoading(() => connection.registerResendVerifyCode(payload), {
    done: commonStrings.successResendVerifycode,
    isDone: hasSucceeded,
  });
}

export function confirmVerifyCode({ payload }: ActionOf<'REGISTER_CONFIRM_VERIFYCODE'>): void {
  void runWithLoading(() => connection.registerConfirmVerifyCode(payload), {
    done: commonStrings.createAccountSuccess,
    isDone: hasSucceeded,
  }).then(({ isDone }) => isDone && navigation.back());
}

/** Sends the first profile of a new account. */
export function* createProfile({ payload }: ActionOf<'UPDATE_PROFILE_REGISTER'>) {
  loading.show();
  try {
    const response: ApiResult = yield call(connection.updateProfile, payload.data);
    loading.hide();
    if (isOk(response)) payload.onDoneUpdate?.();
  } catch {
    loading.hide();
    showBanner(commonStrings.errorInternet, { type: 'error' });
  }
}

/** Always fails, because the cloud can't check email addresses. */
export function* verifyEmail() {
  yield put(authActions.verifyEmailFailed());
}
