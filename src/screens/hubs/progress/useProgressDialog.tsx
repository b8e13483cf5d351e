import { type ReactNode, useCallback, useRef } from 'react';
import { NO_ANSWER, runUnderVeil, showMessage, tellFailure } from '@/handles/feedback';
import type { AppEvent } from '@/store/appEvents';
import type { ApiResult } from '@/store/types';
import { homeStrings } from '@/strings';
import { Alert } from '@/ui';
import type { DialogHandle } from '@/ui/dialog/Alert';
import { windowSize } from '@/ui/screenSize';
import { type EarlyNews, hearEarly } from './earlyNews';

const width = Math.min(windowSize.width - 24, 420);

interface Job {
  event: AppEvent;
  request: () => Promise<ApiResult>;
  /** Says that it hasn't begun. */
  failed: string;
  draw: (data: ApiResult['data'], early: EarlyNews) => ReactNode;
}

/** A dialog of the screen's own for a job that takes its time: it goes with the screen. */
export function useProgressDialog() {
  const handle = useRef<DialogHandle>(null);
  const open = useCallback((content: ReactNode) => {
    handle.current?.alert({ renderContent: () => content, width });
  }, []);
  return {
    open,
    close: useCallback(() => handle.current?.close(), []),
    /** Asks for a job, and shows how it gets on. */
    begin: useCallback(
      async ({ event, request, failed, draw }: Job) => {
        const early = hearEarly(event);
        const answer = await runUnderVeil(request, { failed: '' });
        if (answer.isDone) {
          open(draw(answer.data, early));
          return;
        }
        early.take();
        // Only a request that went out can run into its time limit, and then the job may have begun.
        if (answer.statusCode === NO_ANSWER && answer.message) showMessage(homeStrings.jobIsSilent);
        else tellFailure(answer, failed);
      },
      [open],
    ),
    dialog: <Alert ref={handle} />,
  };
}
