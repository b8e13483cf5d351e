import { type ReactNode, useCallback, useRef } from 'react';
import { Alert } from '@/ui';
import type { DialogHandle } from '@/ui/dialog/Alert';
import { windowSize } from '@/ui/screenSize';

const width = Math.min(windowSize.width - 24, 420);

/** A dialog of the screen's own for a job that takes its time: it goes with the screen. */
export function useProgressDialog() {
  const handle = useRef<DialogHandle>(null);
  return {
    open: useCallback((content: ReactNode) => {
      handle.current?.alert({ renderContent: () => content, width });
    }, []),
    close: useCallback(() => handle.current?.close(), []),
    dialog: <Alert ref={handle} />,
  };
}
