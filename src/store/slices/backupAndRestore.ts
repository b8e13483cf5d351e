import { actionTypes } from '../actionTypes';
import type { AppAction } from '../appAction';
import type { Id } from '../types';
import { patchState } from './patchState';

/** Number of records in a home, by type. */
export type HomeTotals = Partial<
  Record<
    'hcs' | 'devices' | 'floors' | 'rooms' | 'rules' | 'scenes' | 'schedules' | 'cameras' | 'groups',
    number
  >
>;

export interface BackupRecord {
  id: Id;
  /** "processing" while the hub is still creating the backup. */
  backup_state?: string;
  name?: string;
  /** The date in the cloud's own format. */
  created_at?: string;
  description?: HomeTotals;
  /** The progress of each hub while the backup is created. */
  item_process?: { mac_hc: string; backup_state?: Id }[];
}

export interface BackupAndRestoreState {
  /** The home to which the backups belong. */
  home_id?: Id;
  listBackup: BackupRecord[];
  loading: boolean;
  /** Whether the last request failed, so that backups may be missing from the list. */
  hasFailed: boolean;
}

const initial: Readonly<BackupAndRestoreState> = { listBackup: [], loading: false, hasFailed: false };

export const backupAndRestoreReducer = (
  state = initial,
  { type, payload }: AppAction,
): BackupAndRestoreState => {
  switch (type) {
    case actionTypes.GET_LIST_BACKUP_DATA:
      return payload.home_id === state.home_id
        ? patchState(state, { loading: true })
        : { ...initial, home_id: payload.home_id, loading: true };
    case actionTypes.GET_LIST_BACKUP_DATA_SUCCESS:
      return { ...state, listBackup: payload ?? [], loading: false, hasFailed: false };
    case actionTypes.GET_LIST_BACKUP_DATA_FAILED:
      return patchState(state, { loading: false, hasFailed: true });
    case actionTypes.DELETE_BACKUP_DATA_SUCCESS:
      return { ...state, listBackup: state.listBackup.filter(({ id }) => String(id) !== String(payload.id)) };
    default:
      return state;
  }
};
