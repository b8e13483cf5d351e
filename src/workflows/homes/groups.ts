import { call } from 'redux-saga/effects';
import { connection } from '@/connection';
import { type Outcome, runUnderVeil } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import type { ActionOf } from '@/store/appAction';
import { groupStrings } from '@/strings';

export function* saveGroup({ payload: group, onDone }: ActionOf<'ADD_OR_EDIT_GROUP'>) {
  const { isOver }: Outcome = yield call(runUnderVeil, () => connection.addOrEditGroup([group]), {
    done: group.groupid ? groupStrings.successEditGroup : groupStrings.successAddGroup,
  });
  onDone?.();
  if (isOver) navigation.back();
}
