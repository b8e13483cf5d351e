import { actionTypes } from '../actionTypes';
import type { BackupRecord } from '../slices/backupAndRestore';
import type { Id } from '../types';
import { bare, withPayload } from './creators';

export const getListBackup = withPayload<{ home_id?: Id }>(actionTypes.GET_LIST_BACKUP_DATA);
export const getListBackupSuccess = withPayload<BackupRecord[]>(actionTypes.GET_LIST_BACKUP_DATA_SUCCESS);
export const getListBackupFailed = bare(actionTypes.GET_LIST_BACKUP_DATA_FAILED);
export const deleteBackupDataSuccess = withPayload<BackupRecord>(actionTypes.DELETE_BACKUP_DATA_SUCCESS);
