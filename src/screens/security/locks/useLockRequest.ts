import { useEffect, useRef } from 'react';
import { hasSucceeded, runWithLoading, showBanner } from '@/handles/feedback';
import { useAppSelector } from '@/store/hooks';
import { statusDeviveSelector } from '@/store/selectors/deviceSelectors';
import type { ApiResult, Id } from '@/store/types';
import { deviceStrings } from '@/strings';

type LockAct = 'get' | 'set' | 'clear';

/** The lock's "PinCode" state, which is its reply to the latest request. */
interface LockReply {
  act: LockAct;
  /** Can be "unknown" for a read request, which means that the slot has no code. */
  status?: string;
  userId?: Id;
  pinCode?: string;
}

interface PendingRequest {
  act: LockAct;
  slot: number;
  resolve: (reply: LockReply) => void;
}

/** Time after which a missing reply is reported. A sleeping lock may take longer, and its reply is still used. */
const REPLY_TIMEOUT_MS = 3000;

/**
 * Returns a function that reads, sets or clears the code in one of the lock's numbered slots, and resolves to the
 * lock's reply. It never resolves if the lock doesn't reply, or if another request is sent before the reply.
 */
export function useLockRequest(devid: Id) {
  const states = useAppSelector((state) => statusDeviveSelector(state, { devid }));
  const open = useRef<PendingRequest>(undefined);

  useEffect(() => {
    const reply = states?.PinCode as LockReply | undefined;
    const request = open.current;
    if (!reply || !request || reply.act !== request.act) return;
    if (reply.userId !== undefined && Number(reply.userId) !== request.slot) return;
    open.current = undefined;
    request.resolve(reply);
  }, [states]);

  return async (act: LockAct, slot: number, send: () => Promise<ApiResult>): Promise<LockReply> => {
    const reply = new Promise<LockReply>((resolve) => {
      open.current = { act, slot, resolve };
    });
    const request = open.current;
    const sendAndWait = async () => {
      const sent = await send();
      if (sent.success)
        await Promise.race([reply, new Promise((resolve) => setTimeout(resolve, REPLY_TIMEOUT_MS))]);
      return sent;
    };
    const { isDone } = await runWithLoading(sendAndWait, { isDone: hasSucceeded });
    if (isDone && open.current === request) showBanner(deviceStrings.lockNotResponding, { type: 'error' });
    return reply;
  };
}
