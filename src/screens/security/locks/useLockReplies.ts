import { useEffect, useRef } from 'react';
import { hasSucceeded, runUnderVeil, showBanner } from '@/handles/feedback';
import { useAppSelector } from '@/store/hooks';
import { statusDeviveSelector } from '@/store/selectors/deviceSelectors';
import type { ApiResult, Id } from '@/store/types';
import { deviceStrings } from '@/strings';

type LockAct = 'get' | 'set' | 'clear';

/** The lock's "PinCode" state: its answer to what it was last told. */
interface LockReply {
  act: LockAct;
  /** For a read also "unknown": the slot holds no code. */
  status?: string;
  userId?: Id;
  pinCode?: string;
}

interface Question {
  act: LockAct;
  slot: number;
  answer: (reply: LockReply) => void;
}

/** A lock that sleeps may take longer. Its reply counts all the same. */
const REPLY_MS = 3000;

/**
 * Tells a door lock something about a slot and resolves with the lock's own reply, which comes as its state. It may
 * never come, and a newer question takes the place of one that waits.
 */
export function useLockReplies(devid: Id) {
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
    const { isDone } = await runUnderVeil(sendAndWait, { isDone: hasSucceeded });
    if (isDone && open.current === question) showBanner(deviceStrings.lockSilent, { type: 'error' });
    return reply;
  };
}
