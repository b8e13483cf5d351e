import { useEffect, useRef } from 'react';
import { loading } from '@/handles/feedback';
import { type AppEvent, eventBus } from '@/store/appEvents';
import type { TessoStatusMessage } from '@/store/slices/tesso';
import type { ApiResult, Id } from '@/store/types';

/** How long to wait for the speaker's confirmation after the cloud has responded. */
const CONFIRMATION_MS = 5000;

interface Outcome {
  /** "timeout": the speaker hasn't confirmed in time. "closed": the screen has closed in the meantime. */
  result: 'confirmed' | 'timeout' | 'refused' | 'unreachable' | 'closed';
  message?: TessoStatusMessage;
}

interface Confirmation {
  event: AppEvent;
  /** Id of the speaker that has to confirm. */
  tesso_id: Id;
}

/**
 * Returns a function that asks the cloud for a change of a voice speaker. The cloud's response only means that the
 * request was passed on, so the spinner shows until the speaker itself confirms the change.
 */
export function useSpeakerRequest(spinner = loading) {
  const cancel = useRef<() => void>(undefined);
  useEffect(() => () => cancel.current?.(), []);

  return (request: () => Promise<ApiResult>, { event, tesso_id }: Confirmation) =>
    new Promise<Outcome>((resolve) => {
      let timer: ReturnType<typeof setTimeout>;
      let isFinished = false;
      const finish = (outcome: Outcome) => {
        if (isFinished) return;
        isFinished = true;
        clearTimeout(timer);
        eventBus.removeListener(listener);
        cancel.current = undefined;
        spinner.hide();
        resolve(outcome);
      };
      // The listener is added before the request is sent, because the speaker may confirm before the cloud responds.
      const listener = eventBus.addListener(
        event,
        (message: TessoStatusMessage) =>
          String(message.tesso_id) === String(tesso_id) && finish({ result: 'confirmed', message }),
      );
      cancel.current = () => finish({ result: 'closed' });
      spinner.show();
      request().then(
        ({ success }) => {
          if (!success) finish({ result: 'refused' });
          else if (!isFinished) timer = setTimeout(() => finish({ result: 'timeout' }), CONFIRMATION_MS);
        },
        () => finish({ result: 'unreachable' }),
      );
    });
}
