import { useState } from 'react';
import { showMessage } from '@/handles/feedback';
import type { Id } from '@/store/types';
import { hcStrings } from '@/strings';
import type { EarlyEvents } from './earlyEvents';
import { JobResult, JobRunning, ProgressFrame } from './ProgressFrame';
import { useJobContinuesNotice } from './useJobContinuesNotice';
import { useJobEvents } from './useJobEvents';
import { useTimeLimit } from './useTimeLimit';

interface ReplaceHcProgressProps {
  data: { machc_old: string; machc_new: string };
  earlyEvents?: EarlyEvents;
  onCloseAlert: () => void;
}

const TIME_LIMIT_S = 300;
/** Time until the progress dialog has closed. */
const DIALOG_CLOSE_MS = 350;

/** Shows the progress of replacing one hub with another. */
export function ReplaceHcProgress({ data, earlyEvents, onCloseAlert }: ReplaceHcProgressProps) {
  const [phase, setPhase] = useState<'running' | 'done' | 'over'>('running');
  useJobContinuesNotice(phase === 'running');
  const closeWithMessage = (message: string) => {
    setPhase('over');
    onCloseAlert();
    setTimeout(() => showMessage(message, { title: hcStrings.replaceAlert }), DIALOG_CLOSE_MS);
  };
  useTimeLimit(TIME_LIMIT_S, () => phase === 'running' && closeWithMessage(hcStrings.replaceNotResponding));
  useJobEvents<{ type?: string; success?: Id }>('onReplace', earlyEvents, ({ type, success }) => {
    if (type === 'complete' && Number(success) === 1) setPhase('done');
    else if (type === 'complete' || type === 'fail') closeWithMessage(hcStrings.replaceFailed);
  });
  return (
    <ProgressFrame
      title={hcStrings.replaceHc}
      rows={[
        [data.machc_old, hcStrings.oldHc],
        [data.machc_new, hcStrings.newHc],
      ]}
    >
      {phase === 'done' ? (
        <JobResult
          text={hcStrings.replaceDone}
          buttons={[{ title: hcStrings.done, onPress: onCloseAlert }]}
        />
      ) : (
        <JobRunning text={hcStrings.replaceIsRunning} />
      )}
    </ProgressFrame>
  );
}
