import { useRef } from 'react';
import { connection } from '@/connection';
import { runUnderVeil } from '@/handles/feedback';
import { useAppStore } from '@/store/hooks';
import { getRemoteDetail } from '@/store/selectors/deviceSelectors';
import type { DeviceRecord, IrCommand } from '@/store/types';

type Edit = (keys: IrCommand[]) => IrCommand[];

/**
 * Changes the list of a remote's learned keys. The hub takes it whole, so each change builds on the one before it,
 * also while the hub hasn't reported that one yet.
 */
export function useKeyChanges(device: DeviceRecord) {
  const store = useAppStore();
  const last = useRef<Promise<unknown>>(Promise.resolve());
  const posted = useRef<{ before?: IrCommand[]; after: IrCommand[] }>(undefined);

  const change = async (edit: Edit) => {
    const remote = getRemoteDetail(store.getState(), device);
    // A record of a remote that has gone would make a new one.
    if (!remote) return;
    const before = remote.irCommands;
    const isReported = posted.current?.before !== before;
    const after = edit((isReported ? before : posted.current?.after) ?? []);
    const { success } = await runUnderVeil(() =>
      connection.addOrEditRemote([{ remoteid: remote.remoteid, irCommands: after }]),
    );
    if (success) posted.current = { before, after };
  };
  const inTurn = (edit: Edit) => {
    last.current = last.current.then(() => change(edit));
  };

  return {
    /** A key that was learned anew keeps its place. */
    put: (key: IrCommand) =>
      inTurn((keys) =>
        keys.some(({ buttonId }) => buttonId === key.buttonId)
          ? keys.map((one) => (one.buttonId === key.buttonId ? key : one))
          : [...keys, key],
      ),
    remove: (removed: string) => inTurn((keys) => keys.filter(({ buttonId }) => buttonId !== removed)),
  };
}
