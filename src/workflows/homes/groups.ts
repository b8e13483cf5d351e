import { call } from 'redux-saga/effects';
import { connection } from '@/connection';
import { isOk, loading, showBanner } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import type { ActionOf } from '@/store/appAction';
import type { ApiResult } from '@/store/types';
import { groupStrings } from '@/strings';

export function* saveGroup({ payload: group, onDone }: ActionOf<'ADD_OR_EDIT_GROUP'>) {
  loading.show();
  const answer: ApiResult = yield call(connection.addOrEditGroup, [group]);
  onDone?.();
  loading.hide();
  if (!isOk(answer)) return;
  showBanner(group.groupid ? groupStrings.successEditGroup : groupStrings.successAddGroup);
  navigation.back();
}
