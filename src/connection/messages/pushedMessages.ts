/*
 * Turns messages pushed by a hub or the cloud into store actions, event bus events and settled
 * requests. An event name is looked up in one of two tables, which gives the name of a manager
 * method; `handlePushedMessage` calls that method and catches what it throws. The handlers keep no
 * state of their own: they read the current home, the flags and the store through the manager at
 * the time of the call. A finished job or a hub that comes back online also makes them fetch data
 * that the app may have missed.
 */
import { getOwnValue } from '@/devices/keyTable';
import { refreshListHome } from '@/store/actions/homeActions';
import { type OtaProgress, otaNotifycation } from '@/store/actions/notificationActions';
import { getListMusicFromHC } from '@/store/actions/speakerActions';
import { changeInfoHomeAct, statusHomeAct } from '@/store/actions/statusActions';
import { tessoChangeStatus } from '@/store/actions/tessoActions';
import { APP_EVENT, type AppEvent, eventBus } from '@/store/appEvents';
import { discardSentChanges } from '@/store/edits/sentChanges';
import { isFlagSet } from '@/store/slices/masterHub';
import type { TessoStatusMessage } from '@/store/slices/tesso';
import type { HcRecord, HomeEnvelope, HomeRecord, Id } from '@/store/types';
import { hasCurrentHomeId, isForCurrentHome } from '../home/currentHome';
import type { Manager } from '../manager.types';
import { logConnectionEvent, logMessage } from '../requests/debugLog';
import { checkPassword } from '../requests/tokenRenewal';

/** Handlers by event name. The cloud sends two more events than a hub. */
export const HUB_EVENTS = {
  errorSys: 'onErrorSys',
  system: 'onSystem',
  config: 'onConfig',
  restore: 'onRestore',
  force_ota: 'onForceOta',
  ota: 'onOta',
  tessoStatus: 'onTessoStatus',
  status: 'onStatus',
} as const;
export const CLOUD_EVENTS = { ...HUB_EVENTS, backup: 'onBackup', replace: 'onReplace' } as const;

/**
 * Keyed by the message's `payload.cmd`. A command without an entry raises no event, but
 * `onTessoStatus` still updates the store.
 */
const TESSO_EVENTS: Record<string, AppEvent> = {
  removeTesso: APP_EVENT.onDeleteTessoDone,
  bluetoothOnOff: APP_EVENT.onTessoChangeBluetooth,
  changeVolume: APP_EVENT.onTessoChangeVolume,
  changeVoice: APP_EVENT.onTessoChangeVoice,
  setTimeSilent: APP_EVENT.onTessoChangeSilent,
  tessoOnline: APP_EVENT.onTessoChangeStatus,
};

/** Passes a message to its handler. Malformed messages are logged and dropped. */
export function handlePushedMessage(
  manager: Manager,
  handler: (typeof CLOUD_EVENTS)[keyof typeof CLOUD_EVENTS],
  message: HomeEnvelope,
  passed: boolean,
): void {
  // Catches only what is thrown before the handler returns. Work that a handler starts without
  // awaiting, such as `reloadHome`, fails outside this block.
  try {
    manager[handler](message, passed);
    // Runs once `onConfig` has returned. If `onConfig` throws, control goes to the catch block and
    // this step is skipped.
    if (handler === 'onConfig') manager.fetchMissingChanges();
  } catch (error) {
    logConnectionEvent(manager, `${handler}::${(error as Error).name}`);
  }
}

interface HubFailure {
  reqid?: string;
  statusCode?: number;
  message?: string;
}

/** Progress of a long job of the home's hubs, such as a restore. */
interface JobProgress {
  type?: string;
  success?: Id;
}

/** Handles pushed messages other than states and configuration: notices, failures and progress. */
export const pushedMessages = (manager: Manager) => {
  /** Passes a progress message on to the dialog that waits for it, if one is open. */
  const createProgressHandler = (name: string, event: AppEvent) => (message: HomeEnvelope) => {
    logMessage(manager, name, message);
    if (message) eventBus.emit(event, message);
  };

  /**
   * Fetches the whole home after a successful job. The job may have reset the hubs' version numbers, so that the cached
   * lists look newer than the hubs' lists.
   */
  function reloadAfterJob({ type, success }: JobProgress): void {
    // `Number` accepts both 1 and '1'. A progress message without `success` gives NaN and so never
    // starts a reload.
    if (type !== 'complete' || Number(success) !== 1 || manager._curentHomeId === undefined) return;
    manager.getStore().dispatch(refreshListHome());
    void manager.reloadHome();
  }

  function reloadHubMusic(hub: HcRecord | undefined): void {
    const { source, macHcPlay } = manager.getStore().getState().speakers.typePlay;
    // All conditions must hold, so the list isn't fetched again when a hub connects that isn't the
    // one playing.
    if (hub && Number(hub.is_connect) === 1 && source === 'HC' && macHcPlay === hub.mac)
      manager.getStore().dispatch(getListMusicFromHC(hub.mac));
  }

  // Gathers all objects of the message first, so that several 'connect' objects still become one
  // `statusHomeAct`.
  function readHomeStatus({ homeid, payload }: HomeEnvelope): void {
    const hubs: HcRecord[] = [];
    let home: HomeRecord | undefined;
    for (const object of payload.objects ?? []) {
      if (object?.type === 'connect' && Array.isArray(object.data)) {
        hubs.push(...object.data);
        // Looks only at the first hub of each 'connect' object. For an empty list this is
        // undefined, which `reloadHubMusic` accepts.
        reloadHubMusic(object.data[0]);
      }
      // With several 'homes' objects, fields of a later one replace those of an earlier one, and
      // the other fields stay.
      if (object?.type === 'homes') home = { ...home, ...object.data };
    }
    const { dispatch, getState } = manager.getStore();
    const isHubOnline = () => isFlagSet(getState().homeStatus.is_connect);
    // Must be read before `statusHomeAct` is dispatched, which may change the flag. The second
    // call of `isHubOnline` reads the state anew, so only a change from offline to online leads to
    // `catchUp`.
    const wasHubOnline = isHubOnline();
    if (hubs.length > 0) dispatch(statusHomeAct({ id: homeid as Id, hcs: hubs }));
    // While the hub was offline, changes at home couldn't reach the app.
    if (!wasHubOnline && isHubOnline()) manager.catchUp();
    // `id` comes last, so the envelope's home id wins over an `id` within the data.
    if (home) dispatch(changeInfoHomeAct({ ...home, id: homeid }));
  }

  return {
    onSystem(message: HomeEnvelope, passed = true): void {
      logMessage(manager, 'ON_SYSTEM', message);
      if (!passed || message?.homeid === undefined) return;
      const { homeid, payload } = message;
      if (payload?.cmd === 'status') readHomeStatus(message);
      if (payload?.cmd === 'change_password' && !manager._userChangePassword)
        void checkPassword(manager, homeid);
    },

    onErrorSys(message: HomeEnvelope, passed = true): void {
      logMessage(manager, 'ON_ERROR_SYS', message);
      if (!passed || !isForCurrentHome(manager, message)) return;
      const { reqid, statusCode, message: reason } = message.payload as unknown as HubFailure;
      // Comes before `completeRequest`, so the sent changes are discarded before the failure is
      // passed on. Without a request id there is nothing to discard.
      if (reqid) discardSentChanges([reqid]);
      manager.completeRequest(reqid, { success: false, statusCode, message: reason });
    },

    onBackup: createProgressHandler('ON_BACKUP', APP_EVENT.onBackupData),
    onRestore(message: HomeEnvelope & JobProgress, passed = true): void {
      // The dialog gets the message even if `passed` is false; only the reload depends on that
      // flag.
      createProgressHandler('ON_RESTORE', APP_EVENT.onRestoreData)(message);
      if (message && passed) reloadAfterJob(message);
    },
    onForceOta: createProgressHandler('ON_FORCE_OTA', APP_EVENT.onForceOTA),
    onReplace(message: HomeEnvelope & JobProgress): void {
      createProgressHandler('ON_REPLACE', APP_EVENT.onReplace)(message);
      if (message) reloadAfterJob(message);
    },

    onOta(message: OtaProgress & { homeid?: Id }): void {
      logMessage(manager, 'ON_OTA', message);
      if (message && hasCurrentHomeId(manager, message))
        manager.getStore().dispatch(otaNotifycation(message));
    },

    onTessoStatus(message: TessoStatusMessage): void {
      logMessage(manager, 'ON_TESSO_STATUS', message);
      if (!message?.tesso_id) return;
      const { payload } = message;
      const event = getOwnValue(TESSO_EVENTS, payload?.cmd);
      // Emitted before the dispatch below, so a listener that is called synchronously still finds
      // the earlier status in the store.
      if (event) eventBus.emit(event, message);
      manager.getStore().dispatch(tessoChangeStatus(message));
    },
  };
};
