import { actionTypes } from '../actionTypes';
import type { HomeRecord, Id } from '../types';
import { withoutPayload, withPayload } from './creators';

/** The fields of a home that are sent to the cloud. A new picture in `avatar` is uploaded first. */
type HomeFields = Omit<HomeRecord, 'avatar'> & { avatar?: unknown; mac?: string };

export const getListHome = withPayload(actionTypes.GET_LIST_HOME)();
export const getListHomeSuccess = withPayload(actionTypes.GET_LIST_HOME_SUCCESS)<HomeRecord[]>();
export const getListHomeFailed = withoutPayload(actionTypes.GET_LIST_HOME_FAILED);
/** `onDoneRefresh` is called when the request has ended, even if it failed. */
export const refreshListHome = withPayload(actionTypes.REFRESH_LIST_HOME)<
  { onDoneRefresh?: () => void } | undefined
>();
export const refreshListHomeSuccess = withPayload(actionTypes.REFRESH_LIST_HOME_SUCCESS)<HomeRecord[]>();
export const refreshListHomeFailed = withoutPayload(actionTypes.REFRESH_LIST_HOME_FAILED);

/** With `backToMain`, the app returns to the screen from which the list of homes was opened. */
export const selectHome = (payload: HomeRecord, backToMain?: boolean) => ({
  type: actionTypes.SELECT_HOME,
  payload,
  backToMain,
});

export const addHome = withPayload(actionTypes.ADD_HOME)<HomeFields>();
export const addHomeSuccess = withPayload(actionTypes.ADD_HOME_SUCCESS)<HomeRecord>();
export const addHomeFailed = withoutPayload(actionTypes.ADD_HOME_FAILED);
export const editHome = withPayload(actionTypes.EDIT_HOME)<{
  data: HomeFields;
  /** The home as it was when its editor opened. */
  opened: HomeRecord;
  onDoneEdit?: (result?: unknown) => void;
}>();
export const editHomeSuccess = withPayload(actionTypes.EDIT_HOME_SUCCESS)<HomeRecord>();
export const editHomeFailed = withoutPayload(actionTypes.EDIT_HOME_FAILED);
export const deleteHome = withPayload(actionTypes.DELETE_HOME)<{
  id?: Id;
  homeid?: Id;
  home_id?: Id;
  onDoneEdit?: (result?: unknown) => void;
}>();
export const deleteHomeSuccess = withPayload(actionTypes.DELETE_HOME_SUCCESS)<Id>();
export const deleteHomeFailed = withoutPayload(actionTypes.DELETE_HOME_FAILED);
