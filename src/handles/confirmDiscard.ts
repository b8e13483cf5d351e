import { commonStrings } from '@/strings/commonStrings';
import { homeStrings } from '@/strings/homeStrings';
import { confirm } from './feedback';

/** Asks the user before unsaved input is discarded. */
export const confirmDiscard = (onConfirm: () => void): void =>
  confirm({
    title: commonStrings.titleWarning,
    message: commonStrings.confirmLeaveUnsaved,
    confirmText: homeStrings.dontSave,
    onConfirm,
  });
