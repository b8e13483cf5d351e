import { useEffect, useRef } from 'react';
import { loading } from '@/handles/feedback';
import { type AppEvent, eventBus } from '@/store/appEvents';
import type { TessoStatusMessage } from '@/store/slices/tesso';
import type { ApiResult, Id } from '@/store/types';

/** Timeout for the speaker's confirmation. A speaker that hasn't confirmed by then never will. */
const CONFIRMATION_MS = 5000;

interface Outcome {
  /** "silence": the speaker hasn't confirmed in time. "left": the screen has closed in the meantime. */
  end: 'confirmed' | 'silence' | 'refused' | 'unreachable' | 'left';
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
      // Added before the request is sent, because the speaker may confirm before the cloud responds.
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
