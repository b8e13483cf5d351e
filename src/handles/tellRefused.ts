import { permissions } from '@/platform/phone/permissions';
import { commonStrings } from '@/strings/commonStrings';
import { confirm, showMessage } from './feedback';

/** The user has refused what the app needs now. Where it can, it leads to the settings in which that is changed. */
export function tellRefused(message: string): void {
  const { openSettings } = permissions;
  if (!openSettings) {
    showMessage(message);
    return;
  }
  confirm({
    message,
    cancelText: commonStrings.noWay,
    confirmText: commonStrings.openSettings,
    onConfirm: () => void openSettings(),
  });
}
