import { useEffect, useRef } from 'react';
import { loading } from '@/handles/feedback';
import { type AppEvent, eventBus } from '@/store/appEvents';
import type { TessoStatusMessage } from '@/store/slices/tesso';
import type { ApiResult, Id } from '@/store/types';

/** A speaker that has no news by then has none at all. */
const CONFIRMATION_MS = 5000;

interface Outcome {
  /** "left": the screen has closed in the meantime. */
  end: 'confirmed' | 'silence' | 'refused' | 'unreachable' | 'left';
  message?: TessoStatusMessage;
}

interface Confirmation {
  event: AppEvent;
  /** The speaker that it has to come from. */
  tesso_id: Id;
}

/**
 * Asks the cloud for a change of a voice speaker. The cloud's answer says only that the speaker has been told; the
 * spinner stays until the speaker itself confirms the change.
 */
export function useSpeakerRequest(spinner = loading) {
  const leave = useRef<() => void>(undefined);
  useEffect(() => () => leave.current?.(), []);

  return (request: () => Promise<ApiResult>, { event, tesso_id }: Confirmation) =>
    new Promise<Outcome>((resolve) => {
      let timer: ReturnType<typeof setTimeout>;
      let isOver = false;
      const finish = (outcome: Outcome) => {
        if (isOver) return;
        isOver = true;
        clearTimeout(timer);
        eventBus.removeListener(handle);
        leave.current = undefined;
        spinner.hide();
        resolve(outcome);
      };
      // The speaker may be faster than the cloud's answer.
      const handle = eventBus.addListener(
        event,
        (message: TessoStatusMessage) =>
          String(message.tesso_id) === String(tesso_id) && finish({ end: 'confirmed', message }),
      );
      leave.current = () => finish({ end: 'left' });
      spinner.show();
      request().then(
        ({ success }) => {
          if (!success) finish({ end: 'refused' });
          else if (!isOver) timer = setTimeout(() => finish({ end: 'silence' }), CONFIRMATION_MS);
        },
        () => finish({ end: 'unreachable' }),
      );
    });
}
