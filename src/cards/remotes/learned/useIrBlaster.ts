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

const WAIT_MS = 60_000;

type Step = 'learn' | 'delete';

interface Wait {
  timer: ReturnType<typeof setTimeout>;
  onGiveUp?: () => void;
}

/** Functions that make an IR blaster learn, delete and send the keys of a remote. */
export function useIrBlaster(
  device: DeviceRecord,
  askForPreset: (onDone: (arrIr: IrPreset) => void) => void,
) {
  const store = useAppStore();
  const keys = useKeyChanges(device);
  const waits = useRef<Partial<Record<Step, Wait>>>({}).current;
  useEffect(
    () => () => {
      for (const { timer, onGiveUp } of Object.values(waits)) {
        clearTimeout(timer);
        // Otherwise the blaster learns the next IR signal in the room as this key.
        onGiveUp?.();
      }
    },
    [waits],
  );

  const { devid, remoteid } = device;
  const isAir = device.irtype === IR_TYPE.REMOTE_AIR;
  const exists = () => !!getRemoteDetail(store.getState(), device);
  const joinedKey = (buttonId: string) => `${remoteid}${IR_PREFIX_KEY}${buttonId}`;

  /**
   * Shows a popup until the blaster responds. A response still counts after the user or the timeout has closed the
   * popup.
   */
  const waitFor = async (
    step: Step,
    ask: () => Promise<ApiResult>,
    texts: Record<'title' | 'content' | 'buttonText' | 'timeout' | 'error', string>,
    onGiveUp?: () => void,
  ): Promise<Id | undefined> => {
    const { timeout, error, ...shown } = texts;
    const end = () => {
      clearTimeout(wait.timer);
      if (waits[step] === wait) delete waits[step];
    };
    const giveUp = () => {
      end();
      onGiveUp?.();
    };
    const close = showHubBusyPopup({ ...shown, onPressButton: giveUp });
    const expire = () => {
      giveUp();
      close();
      showBanner(timeout, { type: 'warning' });
    };
    clearTimeout(waits[step]?.timer);
    const wait: Wait = { timer: setTimeout(expire, WAIT_MS), onGiveUp };
    waits[step] = wait;

    const answer = await ask();
    const { success, data } = answer;
    close();
    end();
    if (success && data?.irConfig === step && String(data.irId ?? '')) return data.irId;
    showFailure(answer, error);
    return undefined;
  };

  return {
    async learn(buttonId: string) {
      const key = joinedKey(buttonId);
      const commandId = await waitFor(
        'learn',
        () => irApi.learn(devid, key),
        {
          title: deviceStrings.learning,
          content: deviceStrings.remoteLearnCommand,
          buttonText: deviceStrings.cancel,
          timeout: deviceStrings.timeoutLeaning,
          error: deviceStrings.errorLearnCommand,
        },
        // Another home may have been opened in the meantime.
        () => void (exists() && irApi.stopLearn(devid, key)),
      );
      if (commandId === undefined || !exists()) return;
      const isPreset = isAir && buttonId !== IR_ID_AIR.air_on && buttonId !== IR_ID_AIR.air_off;
      if (isPreset) askForPreset((arrIr) => keys.put({ buttonId, commandId, arrIr }));
      else keys.put({ buttonId, commandId });
    },

    async remove(buttonId: string, commandId: Id) {
      const removed = await waitFor('delete', () => irApi.delete(devid, joinedKey(buttonId), commandId), {
        title: deviceStrings.deleteCommand,
        content: deviceStrings.remoteRemoveCommand,
        buttonText: deviceStrings.skip,
        timeout: deviceStrings.timeoutDeleteCommand,
        error: deviceStrings.errorDeleteCommand,
      });
      if (removed !== undefined) keys.remove(buttonId);
    },

    async send(commandId: Id, stateAcIr?: StateAcIr) {
      const { success } = await irApi.active(devid, commandId);
      if (success && isAir && exists()) await connection.addOrEditRemote([{ remoteid, stateAcIr }]);
    },
  };
}
