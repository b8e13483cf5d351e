import { type ReactNode, useCallback, useRef } from 'react';
import { runUnderVeil } from '@/handles/feedback';
import type { AppEvent } from '@/store/appEvents';
import type { ApiResult } from '@/store/types';
import { Alert } from '@/ui';
import type { DialogHandle } from '@/ui/dialog/Alert';
import { windowSize } from '@/ui/screenSize';
import { type EarlyNews, hearEarly } from './earlyNews';

const width = Math.min(windowSize.width - 24, 420);

/** A dialog of the screen's own for a job that takes its time: it goes with the screen. */
export function useProgressDialog() {
  const handle = useRef<DialogHandle>(null);
  const open = useCallback((content: ReactNode) => {
    handle.current?.alert({ renderContent: () => content, width });
  }, []);
  return {
    open,
    close: useCallback(() => handle.current?.close(), []),
    /** Asks for a job, and shows how it gets on. Resolves with whether it has begun. */
    begin: useCallback(
      async (
        event: AppEvent,
        request: () => Promise<ApiResult>,
        draw: (data: ApiResult['data'], early: EarlyNews) => ReactNode,
      ): Promise<boolean> => {
        const early = hearEarly(event);
        const { isDone, data } = await runUnderVeil(request);
        if (isDone) open(draw(data, early));
        else early.take();
        return isDone;
      },
      [open],
    ),
    dialog: <Alert ref={handle} />,
  };
}
