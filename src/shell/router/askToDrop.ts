import { confirm } from '@/handles/feedback';
import { commonStrings, homeStrings } from '@/strings';

/** Before what was typed or chosen in a pane goes without having been saved. */
export const askToDrop = (onConfirm: () => void): void =>
  confirm({
    title: commonStrings.titleWarning,
    message: commonStrings.unsaved,
    confirmText: homeStrings.dontSave,
    onConfirm,
  });
