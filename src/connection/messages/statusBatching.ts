/*
 * Queues status payloads on the manager and applies them together. `onStatus` filters a message,
 * records its order, settles the request that it belongs to and queues its payload; the first
 * report in an empty queue starts a zero-delay timer, while a response empties the queue at once.
 * `_processStatus` then sorts the objects by type into a `Batch`, and `dispatchBatch` sends one
 * action for each list that isn't empty. Music reloads, hub connections, IR handshakes and Z-Wave
 * keys don't wait for that: they take effect while the queue is being read.
 */
import isEqual from 'fast-deep-equal';
import { localHcChangeStatus } from '@/store/actions/hcConfigActions';
import { getListMusicFromHC } from '@/store/actions/speakerActions';
import {
  changeStatusDevicesJoin,
  changeStatusDevicesLeft,
  changeStatusDevicesOff,
  changeStatusDevicesWakeup,
  type JoinStatus,
  type NotifyEntry,
  receivedNotificationAct,
  statusDevicesAct,
  statusGroupsAct,
} from '@/store/actions/statusActions';
import { CMD_KEY_FROM_HC } from '@/store/protocol/hcMessageKeys';
import type { DeviceStatus, HcObject, HomeEnvelope, Id } from '@/store/types';
import { hasCurrentHomeId } from '../home/currentHome';
import type { IrHandshake, Manager } from '../manager.types';
import { logMessage } from '../requests/debugLog';
import { mergeReportedStates } from './mergeReportedStates';

type GroupStatus = { groupid: Id; status?: Id; [field: string]: unknown };

/** Content of all queued messages. Each list becomes one action. */
class Batch {
  /**
   * The maps hold one record per id: a later one replaces the earlier one but keeps its place. The
   * arrays below keep every entry in order of arrival, duplicates included.
   */
  devices = new Map<Id, DeviceStatus>();
  groups = new Map<Id, GroupStatus>();
  notices: NotifyEntry[] = [];
  ruleResults: NotifyEntry[] = [];
  joining: JoinStatus[] = [];
  leaving: JoinStatus[] = [];
  off: Id[] = [];
  awake: Id[] = [];
}

/**
 * Not the opposite of `hasAnswered`: a status of 2, or none at all, is neither offline nor
 * answered. Such a device gives a notice but isn't shown as offline.
 */
const isOffline = (status: unknown): boolean => status === 'ERROR' || status === 0 || status === '0';
const hasAnswered = (status: unknown): boolean => Number(status) === 1 || status === 'SUCCESS';

/** Combines the status messages of a burst into as few store actions as possible. */
export const statusBatching = (manager: Manager) => {
  function completeIrHandshake(key: string, result: { success: boolean; data?: unknown }): void {
    const handshake = manager._handlerLearnIR[key] as IrHandshake | undefined;
    if (!handshake) return;
    // A handshake has two entries: itself under "<devid>-<irConfig>", and one under its request
    // id. Both go before it is resolved, so a repeated report finds nothing to resolve again.
    delete manager._handlerLearnIR[key];
    delete manager._handlerLearnIR[handshake.reqid];
    handshake.resolve(result);
  }

  /** Resolves a "learn" or "delete" command when the IR blaster reports that it has learned or deleted the button. */
  function readIrReport({ devid, states }: DeviceStatus): void {
    const report = states?.IrConfig;
    if (!report) return;
    const key = `${devid}-${report.irConfig}`;
    const handshake = manager._handlerLearnIR[key] as IrHandshake | undefined;
    // Compared as strings, so 5 matches '5'. A report about another button leaves the handshake
    // waiting.
    if (handshake && String(handshake.buttonId) === String(report.buttonId))
      completeIrHandshake(key, { success: true, data: report });
  }

  function addDevices(batch: Batch, records: DeviceStatus[]): void {
    const storedStatuses = manager.getStore().getState().homeStatus.devices;
    for (const record of records) {
      const devid = record.devid as Id;
      // The queued record comes before the stored one. If the store says off and the batch says
      // on, a new "off" must replace the queued record although it equals the store.
      const earlier = batch.devices.get(devid) ?? storedStatuses[devid];
      const status = { ...record, isOffline: isOffline(record.status) };
      // Reports of these hubs may cover single traits. Without merging, a report with only
      // `Battery` would remove the lock state of the same device.
      if (manager._isHCv1 && record.states)
        status.states = mergeReportedStates(earlier?.states, record.states);
      // Comes before the check for changes, so that a report equal to the stored states can still
      // complete a handshake.
      readIrReport(record);
      const hasChanged =
        !earlier ||
        earlier.isOffline !== status.isOffline ||
        // A reported door code always counts as a change, because a screen may be waiting for the report.
        record.states?.PinCode !== undefined ||
        !isEqual(earlier.states, status.states);
      if (hasChanged) batch.devices.set(devid, status);
      // Doesn't depend on `hasChanged`: a device that fails repeatedly gives a notice each time.
      if (!hasAnswered(record.status)) batch.notices.push(record as NotifyEntry);
    }
  }

  function addNotice(batch: Batch, notice: NotifyEntry): void {
    const { type, content, machc, status_code } = notice;
    // Such a message is only a signal to reload. It never becomes a notice, even if another hub is
    // playing.
    if (type === 'notify' && content === 'Data source change' && machc) {
      const { source, macHcPlay } = manager.getStore().getState().speakers.typePlay;
      if (source === 'HC' && macHcPlay === machc) manager.getStore().dispatch(getListMusicFromHC(machc));
      return;
    }
    // An error refers to its command by `status_code`. A string found there is the key of the
    // handshake, which then fails; the notice is still added.
    const handshakeKey = type === 'error' && manager._handlerLearnIR[String(status_code)];
    if (typeof handshakeKey === 'string') completeIrHandshake(handshakeKey, { success: false });
    batch.notices.push(notice);
  }

  function readZwaveKey(record: { brigde_key?: string; status?: Id; value?: { dskKey?: string } }): void {
    const isKey = record.brigde_key === 'zwave' && record.status === 1 && record.value?.dskKey;
    if (!isKey) return;
    manager._zwaveGetCSAKey?.resolve({ success: true, data: record });
    // Cleared so that a second key report has no request left to resolve.
    manager._zwaveGetCSAKey = undefined;
  }

  function addObject(batch: Batch, object: HcObject | null): void {
    if (!Array.isArray(object?.data)) return;
    // A null entry would make `addDevices` throw. The queue has already been emptied by then, so
    // the whole batch would be lost.
    const data = object.data.filter((item) => item !== null);
    switch (object.type) {
      case 'devices':
        addDevices(batch, data);
        return;
      case 'msg':
        for (const notice of data) addNotice(batch, notice);
        return;
      // Unlike devices, groups aren't compared with the store, so an unchanged group is dispatched
      // again.
      case 'groups':
        for (const group of data)
          batch.groups.set(group.groupid, { ...group, isOffline: isOffline(group.status) });
        return;
      case 'rules':
        batch.ruleResults.push(...data);
        return;
      case 'devices_join':
        batch.joining.push(...data);
        return;
      case 'devices_left':
        batch.leaving.push(...data);
        return;
      case 'devices_off':
        batch.off.push(...data);
        return;
      case 'devices_wakeup':
        batch.awake.push(...data);
        return;
      case 'learn_mode':
        for (const record of data) readZwaveKey(record);
        return;
      case 'hcs_connect':
        // Uses only the first record, and reaches the store before the lists of the batch do.
        if (data.length > 0) manager.getStore().dispatch(localHcChangeStatus(data[0]));
    }
  }

  function dispatchBatch(batch: Batch): void {
    const { dispatch } = manager.getStore();
    // Devices go first, so their new status has been dispatched when the notices about them
    // follow.
    if (batch.devices.size > 0) dispatch(statusDevicesAct([...batch.devices.values()]));
    if (batch.groups.size > 0) dispatch(statusGroupsAct([...batch.groups.values()]));
    if (batch.notices.length > 0) dispatch(receivedNotificationAct(batch.notices));
    if (batch.ruleResults.length > 0) dispatch(receivedNotificationAct(batch.ruleResults));
    if (batch.joining.length > 0) dispatch(changeStatusDevicesJoin(batch.joining));
    if (batch.leaving.length > 0) dispatch(changeStatusDevicesLeft(batch.leaving));
    if (batch.off.length > 0) dispatch(changeStatusDevicesOff(batch.off));
    if (batch.awake.length > 0) dispatch(changeStatusDevicesWakeup(batch.awake));
  }

  function _processStatus(): void {
    const queue = manager._queueStatus;
    // Replaced before the work starts, so a message that arrives meanwhile enters a new queue and
    // starts its own timer.
    manager._queueStatus = [];
    const batch = new Batch();
    for (const { cmd, objects } of queue)
      if (cmd === CMD_KEY_FROM_HC.status && Array.isArray(objects))
        for (const object of objects) addObject(batch, object);
    dispatchBatch(batch);
  }

  return {
    _processStatus,

    /**
     * `isReport` is false for a response to the app's own request. It is handled at once, because only reports come in
     * bursts.
     */
    onStatus(message: HomeEnvelope, passed = true, isReport = true): void {
      logMessage(manager, 'ON_STATUS', message);
      if (!passed || !message?.payload || !hasCurrentHomeId(manager, message)) return;
      const { objects } = message.payload;
      // Recorded on arrival and not when the batch runs, so that `StatusOrder` can compare reports
      // with requests made in the meantime.
      if (isReport && Array.isArray(objects)) manager._statusOrder.recordReports(objects, manager._isHCv1);
      manager.completeRequest(message.payload.reqid, {
        success: true,
        statusCode: 200,
        data: message.payload,
      });
      manager._queueStatus.push(message.payload);
      // Also handles reports that were queued earlier, in order of arrival. Their timer still
      // fires, but finds an empty queue or only newer messages.
      if (!isReport) _processStatus();
      else if (manager._queueStatus.length === 1) setTimeout(_processStatus, 0);
    },
  };
};
