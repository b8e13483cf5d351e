import { actionTypes } from '../actionTypes';
import type { HomeRecord, Id } from '../types';
import { withoutPayload, withPayload } from './creators';

/** The fields of a home to send. A new picture in `avatar` is uploaded first. */
type HomeFields = Omit<HomeRecord, 'avatar'> & { avatar?: unknown; mac?: string };

export const getListHome = withPayload(actionTypes.GET_LIST_HOME)();
export const getListHomeSuccess = withPayload(actionTypes.GET_LIST_HOME_SUCCESS)<HomeRecord[]>();
export const getListHomeFailed = withoutPayload(actionTypes.GET_LIST_HOME_FAILED);
/** `onDoneRefresh` is called at the end, whatever the outcome. */
export const refreshListHome = withPayload(actionTypes.REFRESH_LIST_HOME)<
  { onDoneRefresh?: () => void } | undefined
>();
export const refreshListHomeSuccess = withPayload(actionTypes.REFRESH_LIST_HOME_SUCCESS)<HomeRecord[]>();
export const refreshListHomeFailed = withoutPayload(actionTypes.REFRESH_LIST_HOME_FAILED);

/**
 * `backToMain` means that the list of homes was opened from inside the app, so that the app returns there after the
 * selection.
 */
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
