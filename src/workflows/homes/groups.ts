import { call } from 'redux-saga/effects';
import { connection } from '@/connection';
import { type RequestOutcome, runWithLoading } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import type { ActionOf } from '@/store/appAction';
import { groupStrings } from '@/strings';

export function* saveGroup({ payload: group, onDone }: ActionOf<'ADD_OR_EDIT_GROUP'>) {
  const { canClose }: RequestOutcome = yield call(runWithLoading, () => connection.addOrEditGroup([group]), {
    done: group.groupid ? groupStrings.successEditGroup : groupStrings.successAddGroup,
  });
  onDone?.();
  if (canClose) navigation.back();
}
