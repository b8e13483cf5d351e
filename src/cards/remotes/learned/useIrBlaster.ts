/*
 * Runs the learn, delete and send requests of one remote and keeps its stored key list in step
 * with the blaster. Learning and deleting go through requestWithPopup, which returns the command's
 * id on success and undefined otherwise. Only then does useKeyChanges alter the list. Sending has
 * no popup and, for an air conditioner, stores the new state after success.
 */
import { useEffect, useRef } from 'react';
import { connection } from '@/connection';
import { irApi } from '@/connection/commands/irApi';
import { IR_ID_AIR, IR_PREFIX_KEY, IR_TYPE } from '@/devices';
import { showBanner, showFailure } from '@/handles/feedback';
import { useAppStore } from '@/store/hooks';
import { getRemoteDetail } from '@/store/selectors/deviceSelectors';
import type { ApiResult, DeviceRecord, Id, IrPreset, StateAcIr } from '@/store/types';
import { deviceStrings } from '@/strings';
import { showHubBusyPopup } from './showHubBusyPopup';
import { useKeyChanges } from './useKeyChanges';

const TIMEOUT_MS = 60_000;

/**
 * These names also have to match the irConfig value in the blaster's response.
 */
type Operation = 'learn' | 'delete';

interface PendingRequest {
  timer: ReturnType<typeof setTimeout>;
  onCancel?: () => void;
}

/** Functions that make an IR blaster learn, delete and send the keys of a remote. */
export function useIrBlaster(
  device: DeviceRecord,
  askForPreset: (onDone: (arrIr: IrPreset) => void) => void,
) {
  const store = useAppStore();
  const keys = useKeyChanges(device);
  // Holds at most one request per operation, in an object that stays the same across renders, so
  // the cleanup sees the current entries.
  const pendingRequests = useRef<Partial<Record<Operation, PendingRequest>>>({}).current;
  useEffect(
    () => () => {
      for (const { timer, onCancel } of Object.values(pendingRequests)) {
        clearTimeout(timer);
        // Makes the blaster stop learning. Otherwise it would learn the next IR signal in the room as this key.
        onCancel?.();
      }
    },
    [pendingRequests],
  );

  const { devid, remoteid } = device;
  const isAir = device.irtype === IR_TYPE.REMOTE_AIR;
  // Reads the store at the time of the call, because the remote can disappear while a request is
  // running.
  const remoteExists = () => !!getRemoteDetail(store.getState(), device);
  const buildKeyId = (buttonId: string) => `${remoteid}${IR_PREFIX_KEY}${buttonId}`;

  /**
   * Shows a popup until the blaster responds. A response still counts after the user or the timeout has closed the
   * popup.
   */
  const requestWithPopup = async (
    operation: Operation,
    request: () => Promise<ApiResult>,
    texts: Record<'title' | 'content' | 'buttonText' | 'timeout' | 'error', string>,
    onCancel?: () => void,
  ): Promise<Id | undefined> => {
    const { timeout, error, ...popupTexts } = texts;
    // Removes the entry only if it is still this request's own. If a second learn request has
    // replaced the first, a late response to the first must leave the second one's entry in place.
    const end = () => {
      clearTimeout(pending.timer);
      if (pendingRequests[operation] === pending) delete pendingRequests[operation];
    };
    // Doesn't close the popup, since a press of its button has already done so. The timeout has to
    // close it itself.
    const cancel = () => {
      end();
      onCancel?.();
    };
    const close = showHubBusyPopup({ ...popupTexts, onPressButton: cancel });
    const expire = () => {
      cancel();
      close();
      showBanner(timeout, { type: 'warning' });
    };
    // A replaced request loses its timer here, or its timeout would later cancel and warn in the
    // middle of the new one.
    clearTimeout(pendingRequests[operation]?.timer);
    const pending: PendingRequest = { timer: setTimeout(expire, TIMEOUT_MS), onCancel };
    pendingRequests[operation] = pending;

    const result = await request();
    const { success, data } = result;
    close();
    end();
    // A response counts only if it names the same operation and carries an id. The conversion to
    // text lets the id 0 through as '0' but rejects a missing or empty one.
    if (success && data?.irConfig === operation && String(data.irId ?? '')) return data.irId;
    showFailure(result, error);
    return undefined;
  };

  return {
    async learn(buttonId: string) {
      const keyId = buildKeyId(buttonId);
      const commandId = await requestWithPopup(
        'learn',
        () => irApi.learn(devid, keyId),
        {
          title: deviceStrings.learning,
          content: deviceStrings.remoteLearnCommand,
          buttonText: deviceStrings.cancel,
          timeout: deviceStrings.timeoutLeaning,
          error: deviceStrings.errorLearnCommand,
        },
        // Sends nothing if the remote no longer exists, for example because another home was opened in the meantime.
        () => void (remoteExists() && irApi.stopLearn(devid, keyId)),
      );
      // Compares with undefined because 0 counts as an id.
      if (commandId === undefined || !remoteExists()) return;
      // On and off keys carry no setting, so they are saved at once. Any other air conditioner key
      // is saved only after the user has confirmed its preset.
      const isPreset = isAir && buttonId !== IR_ID_AIR.air_on && buttonId !== IR_ID_AIR.air_off;
      if (isPreset) askForPreset((arrIr) => keys.save({ buttonId, commandId, arrIr }));
      else keys.save({ buttonId, commandId });
    },

    async remove(buttonId: string, commandId: Id) {
      // Passes no cancel function: skipping only hides the popup, and the key still leaves the
      // list once the blaster confirms.
      const removed = await requestWithPopup(
        'delete',
        () => irApi.delete(devid, buildKeyId(buttonId), commandId),
        {
          title: deviceStrings.deleteCommand,
          content: deviceStrings.remoteRemoveCommand,
          buttonText: deviceStrings.skip,
          timeout: deviceStrings.timeoutDeleteCommand,
          error: deviceStrings.errorDeleteCommand,
        },
      );
      if (removed !== undefined) keys.remove(buttonId);
    },

    async send(commandId: Id, stateAcIr?: StateAcIr) {
      const { success } = await irApi.active(devid, commandId);
      if (success && isAir && remoteExists()) await connection.addOrEditRemote([{ remoteid, stateAcIr }]);
    },
  };
}
