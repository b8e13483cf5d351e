/*
 * Creates the actions for listing a home's backups and for reporting a deleted one. The creators
 * only build objects; nothing happens until a caller dispatches them.
 */
import { actionTypes } from '../actionTypes';
import type { BackupRecord } from '../slices/backupAndRestore';
import type { Id } from '../types';
import { withoutPayload, withPayload } from './creators';

export const getListBackup = withPayload(actionTypes.GET_LIST_BACKUP_DATA)<{ home_id: Id }>();
export const getListBackupSuccess = withPayload(actionTypes.GET_LIST_BACKUP_DATA_SUCCESS)<BackupRecord[]>();
/**
 * Carries no error, so a handler learns only that loading failed.
 */
export const getListBackupFailed = withoutPayload(actionTypes.GET_LIST_BACKUP_DATA_FAILED);
export const deleteBackupDataSuccess = withPayload(actionTypes.DELETE_BACKUP_DATA_SUCCESS)<BackupRecord>();
