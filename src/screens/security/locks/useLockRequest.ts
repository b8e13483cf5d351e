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

interface Question {
  act: LockAct;
  slot: number;
  answer: (reply: LockReply) => void;
}

/** Time after which a missing reply is reported. A sleeping lock may take longer, and its reply is still used. */
const REPLY_MS = 3000;

/**
 * Returns a function that sends a request about a slot, and resolves to the reply that the lock reports in its state.
 * It may never resolve, and a new request replaces a pending one.
 */
export function useLockRequest(devid: Id) {
  const states = useAppSelector((state) => statusDeviveSelector(state, { devid }));
  const open = useRef<Question>(undefined);

  useEffect(() => {
    const reply = states?.PinCode as LockReply | undefined;
    const question = open.current;
    if (!reply || !question || reply.act !== question.act) return;
    if (reply.userId !== undefined && Number(reply.userId) !== question.slot) return;
    open.current = undefined;
    question.answer(reply);
  }, [states]);

  return async (act: LockAct, slot: number, send: () => Promise<ApiResult>): Promise<LockReply> => {
    const reply = new Promise<LockReply>((answer) => {
      open.current = { act, slot, answer };
    });
    const question = open.current;
    const sendAndWait = async () => {
      const sent = await send();
      if (sent.success) await Promise.race([reply, new Promise((resolve) => setTimeout(resolve, REPLY_MS))]);
      return sent;
    };
    const { isDone } = await runWithLoading(sendAndWait, { isDone: hasSucceeded });
    if (isDone && open.current === question) showBanner(deviceStrings.lockSilent, { type: 'error' });
    return reply;
  };
}
