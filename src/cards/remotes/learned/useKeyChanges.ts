import { useRef } from 'react';
import { connection } from '@/connection';
import { runWithLoading } from '@/handles/feedback';
import { getLatestRecord } from '@/store/edits/sentChanges';
import { useAppStore } from '@/store/hooks';
import type { DeviceRecord, IrCommand } from '@/store/types';

type Edit = (keys: IrCommand[]) => IrCommand[];

/**
 * Functions that change the list of a remote's learned keys. Each change waits for the previous one, because the hub
 * always receives the whole list.
 */
export function useKeyChanges({ remoteid }: DeviceRecord) {
  const store = useAppStore();
  const queue = useRef<Promise<unknown>>(Promise.resolve());

  const change = async (edit: Edit) => {
    const remote = getLatestRecord(store.getState(), 'remotes', remoteid);
    // If the remote no longer exists, the request would create a new one.
    if (!remote) return;
    const irCommands = edit(remote.irCommands ?? []);
    await runWithLoading(() => connection.addOrEditRemote([{ remoteid, irCommands }]));
  };
  const enqueue = (edit: Edit) => {
    queue.current = queue.current.then(() => change(edit));
  };

  return {
    /** Adds a key, or replaces the command of a key that was learned before. */
    save: (key: IrCommand) =>
      enqueue((keys) =>
        keys.some(({ buttonId }) => buttonId === key.buttonId)
          ? keys.map((one) => (one.buttonId === key.buttonId ? key : one))
          : [...keys, key],
      ),
    remove: (removed: string) => enqueue((keys) => keys.filter(({ buttonId }) => buttonId !== removed)),
  };
}
