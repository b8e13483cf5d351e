import { actionTypes } from '../actionTypes';
import type { ActionRecord, HomeRecord, Id } from '../types';
import { bare, withPayload } from './creators';

/** A home's fields to send; a picked picture in `avatar` is uploaded first. */
export type HomeFields = Omit<HomeRecord, 'avatar'> & { avatar?: unknown };

export const getListHome = withPayload(actionTypes.GET_LIST_HOME);
export const getListHomeSuccess = withPayload<HomeRecord[]>(actionTypes.GET_LIST_HOME_SUCCESS);
export const getListHomeFailed = bare(actionTypes.GET_LIST_HOME_FAILED);
/** `onDoneRefresh` is called at the end, whatever the outcome. */
export const refreshListHome = withPayload<{ onDoneRefresh?: () => void } | undefined>(
  actionTypes.REFRESH_LIST_HOME,
);
export const refreshListHomeSuccess = withPayload<HomeRecord[]>(actionTypes.REFRESH_LIST_HOME_SUCCESS);
export const refreshListHomeFailed = bare(actionTypes.REFRESH_LIST_HOME_FAILED);

/** `backToMain` when the list was opened from inside the app: the selection then returns there. */
export const selectHome = (payload: HomeRecord, backToMain?: boolean): ActionRecord => ({
  type: actionTypes.SELECT_HOME,
  payload,
  backToMain,
});

export const addHome = withPayload<HomeFields>(actionTypes.ADD_HOME);
export const addHomeSuccess = withPayload<HomeRecord>(actionTypes.ADD_HOME_SUCCESS);
export const addHomeFailed = bare(actionTypes.ADD_HOME_FAILED);
export const editHome = withPayload<{ data: HomeFields; onDoneEdit?: (result?: unknown) => void }>(
  actionTypes.EDIT_HOME,
);
export const editHomeSuccess = withPayload<HomeFields>(actionTypes.EDIT_HOME_SUCCESS);
export const editHomeFailed = bare(actionTypes.EDIT_HOME_FAILED);
export const deleteHome = withPayload<{
  id?: Id;
  homeid?: Id;
  home_id?: Id;
  onDoneEdit?: (result?: unknown) => void;
}>(actionTypes.DELETE_HOME);
export const deleteHomeSuccess = withPayload<Id>(actionTypes.DELETE_HOME_SUCCESS);
export const deleteHomeFailed = bare(actionTypes.DELETE_HOME_FAILED);
