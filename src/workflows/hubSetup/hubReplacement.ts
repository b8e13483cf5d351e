import { call } from 'redux-saga/effects';
import { connection } from '@/connection';
import { isOk, loading, showMessage } from '@/handles/feedback';
import type { ActionOf } from '@/store/appAction';
import type { ApiResult } from '@/store/types';
import { hcStrings } from '@/strings';

const RESULT_AFTER_MS = 350;

export function* replaceHc({ payload }: ActionOf<'REPLACE_HC'>) {
  loading.show();
  try {
    const response: ApiResult = yield call(connection.replaceHC, payload);
    const [title, message] = isOk(response)
      ? [hcStrings.notification, hcStrings.replaceDone]
      : [hcStrings.replaceAlert, hcStrings.replaceFailed];
    setTimeout(() => showMessage(message, { title }), RESULT_AFTER_MS);
  } finally {
    loading.hide();
  }
}
