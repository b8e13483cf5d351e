import { call } from 'redux-saga/effects';
import { connection } from '@/connection';
import { isOk, loading, showMessage } from '@/handles/feedback';
import type { ActionOf } from '@/store/appAction';
import type { ApiResult } from '@/store/types';

const TELL_AFTER_MS = 350;

/** Puts a new hub in the place of an old one. */
export function* replaceHc({ payload }: ActionOf<'REPLACE_HC'>) {
  loading.show();
  try {
    const answer: ApiResult = yield call(connection.replaceHC, payload);
    const [title, message] = isOk(answer)
      ? ['Notification', 'Replacing of HC performed success']
      : ['Alert', 'Replacing of HC operation failed'];
    setTimeout(() => showMessage(message, { title, okText: 'OK' }), TELL_AFTER_MS);
  } finally {
    loading.hide();
  }
}
