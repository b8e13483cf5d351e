import { commonStrings } from '@/strings/commonStrings';
import { homeStrings } from '@/strings/homeStrings';
import { confirm } from './feedback';
import { navigation } from './navigation';

/** Asks the user before unsaved input is discarded. */
export const confirmDiscard = (onConfirm: () => void): void =>
  confirm({
    title: commonStrings.titleWarning,
    message: commonStrings.confirmLeaveUnsaved,
    confirmText: homeStrings.dontSave,
    onConfirm,
  });

/** Closes the current screen, but asks first if it has unsaved changes. */
export function closeScreen(): void {
  if (navigation.isUnsaved()) confirmDiscard(navigation.back);
  else navigation.back();
}
