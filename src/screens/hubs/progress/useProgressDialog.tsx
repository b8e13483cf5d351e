import { type ReactNode, useCallback, useRef } from 'react';
import { NO_RESPONSE_STATUS, runWithLoading, showFailure, showMessage } from '@/handles/feedback';
import type { AppEvent } from '@/store/appEvents';
import type { ApiResult } from '@/store/types';
import { homeStrings } from '@/strings';
import { Alert } from '@/ui';
import type { DialogHandle } from '@/ui/dialog/Alert';
import { windowSize } from '@/ui/screenSize';
import { collectEarlyEvents, type EarlyEvents } from './earlyEvents';

const width = Math.min(windowSize.width - 24, 420);

interface Job {
  event: AppEvent;
  request: () => Promise<ApiResult>;
  /** Error text if the job doesn't start. */
  failed: string;
  renderProgress: (data: ApiResult['data'], earlyEvents: EarlyEvents) => ReactNode;
}

/** Dialog for the progress of a long job. The screen has to render `dialog`, which closes together with the screen. */
export function useProgressDialog() {
  const handle = useRef<DialogHandle>(null);
  const open = useCallback((content: ReactNode) => {
    handle.current?.alert({ renderContent: () => content, width });
  }, []);
  return {
    open,
    close: useCallback(() => handle.current?.close(), []),
    /** Starts a job and shows its progress. */
    begin: useCallback(
      async ({ event, request, failed, renderProgress }: Job) => {
        const earlyEvents = collectEarlyEvents(event);
        const result = await runWithLoading(request, { failed: '' });
        if (result.isDone) {
          open(renderProgress(result.data, earlyEvents));
          return;
        }
        earlyEvents.take();
        // `NO_RESPONSE_STATUS` with a message means a timeout. The request was sent, so the job may have started.
        if (result.statusCode === NO_RESPONSE_STATUS && result.message)
          showMessage(homeStrings.jobNotResponding);
        else showFailure(result, failed);
      },
      [open],
    ),
    dialog: <Alert ref={handle} />,
  };
}
