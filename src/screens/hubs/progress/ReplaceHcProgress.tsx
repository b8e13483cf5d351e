import { useState } from 'react';
import { showMessage } from '@/handles/feedback';
import type { Id } from '@/store/types';
import { useAppEvent } from '@/store/useAppEvent';
import { Finished, ProgressFrame, Working } from './ProgressFrame';
import { useTimeLimit } from './useTimeLimit';

interface ReplaceHcProgressProps {
  data: { machc_old: string; machc_new: string };
  onCloseAlert: () => void;
}

const LIMIT_S = 300;
/** Until the dialog with the progress is gone. */
const TELL_AFTER_MS = 350;

/** Follows a hub that takes over from another. */
export function ReplaceHcProgress({ data, onCloseAlert }: ReplaceHcProgressProps) {
  const [hasSucceeded, setHasSucceeded] = useState(false);
  const fail = () => {
    onCloseAlert();
    setTimeout(() => showMessage('Failed to replace HC', { title: 'Alert', okText: 'ok' }), TELL_AFTER_MS);
  };
  useTimeLimit(LIMIT_S, () => hasSucceeded || fail());
  useAppEvent<{ type?: string; success?: Id }>('onReplace', ({ type, success }) => {
    if (type === 'complete' && Number(success) === 1) setHasSucceeded(true);
    else if (type === 'complete' || type === 'fail') fail();
  });
  return (
    <ProgressFrame
      title="Replace HC"
      rows={[
        [data.machc_old, 'Old HC'],
        [data.machc_new, 'New HC'],
      ]}
    >
      {hasSucceeded ? (
        <Finished text="HC replaced successfully" button="Done" onPress={onCloseAlert} />
      ) : (
        <Working text="Processing.... Please wait" />
      )}
    </ProgressFrame>
  );
}
