/*
 * Loads the user's profile and sends changes to it. Each workflow asks the cloud through
 * `connection`, then dispatches a success or failure action for the store, and the ones that
 * change the profile also report to callbacks in the payload. A change that needs a code takes two
 * steps: `changeProfile` sends it, and `confirmProfileChange` sends the code and passes the new
 * values to the store.
 */
import { call, delay, put } from 'redux-saga/effects';
import { connection } from '@/connection';
import { getFailureReason, isOk, type RequestOutcome, runWithLoading } from '@/handles/feedback';
import * as authActions from '@/store/actions/authActions';
import type { ActionOf } from '@/store/appAction';
import { API_STATUS } from '@/store/protocol/endpoints';
import type { UserInfo } from '@/store/slices/config';
import type { ApiResult } from '@/store/types';
import { requestSafely, whileSignedIn } from '../effects';
import { uploadPicture } from './uploadPicture';

const FIRST_PAUSE_MS = 2000;
const LONGEST_PAUSE_MS = 60_000;

/** Loads the user's profile. Retries after a failure, because much of the app needs it. */
export const getUserInfo = whileSignedIn(function* () {
  // The pause doubles up to the limit: 2, 4, 8, 16, 32 and then 60 seconds, since 64 exceeds it.
  for (let pause = FIRST_PAUSE_MS; ; pause = Math.min(2 * pause, LONGEST_PAUSE_MS)) {
    const response: ApiResult = yield* requestSafely(connection.getUserInfo);
    if (isOk(response)) {
      yield put(authActions.getUserInfoSuccess(response.data));
      return;
    }
    yield put(authActions.getUserInfoFailed());
    // This status ends the retries. `Number` also accepts it as a string.
    if (Number(response.statusCode) === API_STATUS.VALID_TOKEN) return;
    yield delay(pause);
  }
});

/**
 * A refusal, a failed request and an error thrown by the callback all end in the failure action.
 */
export function* updateProfile({ payload }: ActionOf<'UPDATE_PROFILE'>) {
  try {
    const response: ApiResult = yield call(connection.updateProfile, payload.data);
    if (isOk(response)) {
      payload.onDoneUpdate?.(response);
      yield put(authActions.updateProfileSuccess(response));
      return;
    }
  } catch {}
  yield put(authActions.updateProfileFailed());
}

/** With `needConfirm`, the account changes only after the user has entered the code that the cloud sends. */
export const changeProfile = whileSignedIn(function* ({ payload }: ActionOf<'USER_UPDATE_PROFILE'>) {
  const { data, needConfirm, onDoneUpdate } = payload;
  // The uploaded result, not `data`, is sent, reported and stored. A picture that failed to upload
  // is left out.
  const profile: UserInfo = yield* uploadPicture(data);
  const { isDone }: RequestOutcome = yield call(runWithLoading, () => connection.updateProfile(profile));
  if (isDone) onDoneUpdate?.(profile);
  yield put(
    isDone
      ? authActions.userUpdateProfileSuccess(profile, needConfirm)
      : authActions.userUpdateProfileFailed(),
  );
});

export const confirmProfileChange = whileSignedIn(function* ({
  payload,
}: ActionOf<'USER_UPDATE_PROFILE_CONFIRM'>) {
  // `dataUpdate` isn't sent. It reaches the store only after the cloud has accepted the code in
  // `data`.
  const { data, dataUpdate, onDoneConfirm, onRefused } = payload;
  const response: RequestOutcome = yield call(runWithLoading, () => connection.updateProfileConfirm(data), {
    failed: '',
  });
  if (response.isDone) onDoneConfirm?.();
  else onRefused?.(getFailureReason(response));
  yield put(
    response.isDone
      ? authActions.userUpdateProfileConfirmSuccess(dataUpdate)
      : authActions.userUpdateProfileConfirmFailed(),
  );
});
