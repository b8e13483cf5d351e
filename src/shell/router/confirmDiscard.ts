import { confirm } from '@/handles/feedback';
import { commonStrings, homeStrings } from '@/strings';

/** Asks the user before unsaved input is discarded. */
export const confirmDiscard = (onConfirm: () => void): void =>
  confirm({
    title: commonStrings.titleWarning,
    message: commonStrings.confirmLeaveUnsaved,
    confirmText: homeStrings.dontSave,
    onConfirm,
  });
