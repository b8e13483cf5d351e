import { connection } from '@/connection';
import { getListBackupFailed, getListBackupSuccess } from '@/store/actions/backupActions';
import type { ActionOf } from '@/store/appAction';
import { requestAndDispatch } from '../effects';

export const loadBackups = ({ payload: { home_id } }: ActionOf<'GET_LIST_BACKUP_DATA'>) =>
  requestAndDispatch(() => connection.getListBackup({ home_id }), getListBackupSuccess, getListBackupFailed);
