import { connection } from '@/connection';
import { getListBackupFailed, getListBackupSuccess } from '@/store/actions/backupActions';
import type { ActionRecord } from '@/store/types';
import { askAndReport } from '../effects';

export const loadBackups = ({ payload: { home_id } }: ActionRecord) =>
  askAndReport(() => connection.getListBackup({ home_id }), getListBackupSuccess, getListBackupFailed);
