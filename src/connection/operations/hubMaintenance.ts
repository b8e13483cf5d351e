import { API_TYPES } from '@/store/protocol/endpoints';
import type { Flag, Id } from '@/store/types';
import type { Manager } from '../manager.types';
import { SILENT, tokenRequests } from './tokenRequests';

interface HomeOptions {
  home_id: Id;
}

/**
 * Backs up, restores, updates, resets and replaces a home's hubs. Long jobs respond with an `id`, with which they can
 * be retried, and report their progress as app events.
 */
export const hubMaintenance = (manager: Manager) => {
  const { get, post } = tokenRequests(manager);
  return {
    backupData: ({ home_id, name, description }: HomeOptions & { name: string; description: unknown }) =>
      post(API_TYPES.BACKUP_DATA, { home_id, name, description }, SILENT),
    retryBackupData: ({ backup_id }: { backup_id: Id }) => post(API_TYPES.BACKUP_DATA, { backup_id }, SILENT),
    getListBackup: ({ home_id }: HomeOptions) => get(API_TYPES.GET_LIST_BACKUPS, { home_id }),
    deleteBackupData: ({ backup_id }: { backup_id: Id }) => post(API_TYPES.DELETE_BACKUP_DATA, { backup_id }),
    restoreData: ({ home_id, backup_id }: HomeOptions & { backup_id: Id }) =>
      post(API_TYPES.RESTORE_DATA, { home_id, backup_id }, SILENT),
    retryRestoreData: ({ restore_id }: { restore_id: Id }) =>
      post(API_TYPES.RESTORE_DATA, { restore_id }, SILENT),

    setAutoOta: ({ home_id, hc_auto_ota }: HomeOptions & { hc_auto_ota: Flag }) =>
      post(API_TYPES.SET_AUTO_OTA, { home_id, hc_auto_ota }),
    getLatestFirmwareVersion: ({ home_id }: HomeOptions) =>
      get(API_TYPES.GET_LAST_FIRMWARE_VERSION, { home_id }),
    forceUpdateOTA: ({ home_id, firmware_id }: HomeOptions & { firmware_id: Id }) =>
      post(API_TYPES.FORCE_UPDATE_OTA, { home_id, firmware_id }, SILENT),
    retryForceOtaData: ({ ota_id }: { ota_id: Id }) => post(API_TYPES.FORCE_UPDATE_OTA, { ota_id }, SILENT),

    /** Sends the user a code. The hub is reset only when `resetFactoryConfirm` submits it. */
    resetFactory: (body: HomeOptions & { force: 0 | 1; machc: string }) =>
      post(API_TYPES.RESET_FACTORY, body),
    resetFactoryConfirm: (body: HomeOptions & { machc: string; verify_code: string }) =>
      post(API_TYPES.RESET_FACTORY_CONFIRM, body, SILENT),
    replaceHC: (body: HomeOptions & { machc_old: string; machc_new: string }) =>
      post(API_TYPES.REPLACE_HC, body, SILENT),
  };
};
