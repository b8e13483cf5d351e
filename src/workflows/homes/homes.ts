import { call, put } from 'redux-saga/effects';
import { connection } from '@/connection';
import { navigation } from '@/shell/navigation';
import * as homeActions from '@/store/actions/homeActions';
import type { ActionRecord, ApiResult } from '@/store/types';
import { commonStrings, homeStrings } from '@/strings';
import { uploadPicture } from '../account/uploadPicture';
import { askWhileSignedIn, isOk, loading, showBanner } from '../effects';

/** Quiet: when it fails, the list stays as it was. */
export function* refreshList({ payload }: ActionRecord) {
  let result = homeActions.refreshListHomeFailed();
  try {
    const answer: ApiResult | undefined = yield* askWhileSignedIn(connection.getListHome);
    if (answer && isOk(answer)) result = homeActions.refreshListHomeSuccess(answer.data);
  } catch {}
  payload?.onDoneRefresh?.();
  yield put(result);
}

export function* addHome({ payload }: ActionRecord) {
  try {
    const home: object = yield* uploadPicture(payload);
    const answer: ApiResult = yield call(connection.addHome, home);
    if (isOk(answer)) {
      yield put(homeActions.addHomeSuccess(answer.data));
      showBanner(homeStrings.successAddHome);
      navigation.back();
      return;
    }
    const message = answer.data?.error?.domain ? homeStrings.errorAddHome2 : answer.message;
    showBanner(message || homeStrings.errorAddHome, { type: 'error' });
  } catch {}
  yield put(homeActions.addHomeFailed());
}

export function* editHome({ payload }: ActionRecord) {
  const { data, onDoneEdit } = payload;
  try {
    const home: homeActions.HomeFields = yield* uploadPicture(data);
    const answer: ApiResult = yield call(connection.editHome, home);
    if (isOk(answer)) {
      yield put(homeActions.editHomeSuccess(home));
      onDoneEdit?.();
      showBanner(homeStrings.successEditHome);
      return;
    }
    showBanner(commonStrings.errorEditHome, { type: 'error' });
  } catch {}
  yield put(homeActions.editHomeFailed());
}

export function* deleteHome({ payload }: ActionRecord) {
  const id = payload.id ?? payload.homeid ?? payload.home_id;
  loading.show();
  const answer: ApiResult = yield call(connection.deleteHome, id);
  loading.hide();
  if (isOk(answer)) {
    yield put(homeActions.deleteHomeSuccess(id));
    showBanner(homeStrings.successDeleteHome);
    payload.onDoneEdit?.();
    navigation.back();
    return;
  }
  showBanner(answer.message, { type: 'error' });
  yield put(homeActions.deleteHomeFailed());
}
