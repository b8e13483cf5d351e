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
  for (let pause = FIRST_PAUSE_MS; ; pause = Math.min(2 * pause, LONGEST_PAUSE_MS)) {
    const answer: ApiResult = yield* requestSafely(connection.getUserInfo);
    if (isOk(answer)) {
      yield put(authActions.getUserInfoSuccess(answer.data));
      return;
    }
    yield put(authActions.getUserInfoFailed());
    if (Number(answer.statusCode) === API_STATUS.VALID_TOKEN) return;
    yield delay(pause);
  }
});

export function* updateProfile({ payload }: ActionOf<'UPDATE_PROFILE'>) {
  try {
    const answer: ApiResult = yield call(connection.updateProfile, payload.data);
    if (isOk(answer)) {
      payload.onDoneUpdate?.(answer);
      yield put(authActions.updateProfileSuccess(answer));
      return;
    }
  } catch {}
  yield put(authActions.updateProfileFailed());
}

/** With `needConfirm`, the account changes only after the user has entered the code that the cloud sends. */
export const changeProfile = whileSignedIn(function* ({ payload }: ActionOf<'USER_UPDATE_PROFILE'>) {
  const { data, needConfirm, onDoneUpdate } = payload;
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
  const { data, dataUpdate, onDoneConfirm, onRefused } = payload;
  const answer: RequestOutcome = yield call(runWithLoading, () => connection.updateProfileConfirm(data), {
    failed: '',
  });
  if (answer.isDone) onDoneConfirm?.();
  else onRefused?.(getFailureReason(answer));
  yield put(
    answer.isDone
      ? authActions.userUpdateProfileConfirmSuccess(dataUpdate)
      : authActions.userUpdateProfileConfirmFailed(),
  );
});
