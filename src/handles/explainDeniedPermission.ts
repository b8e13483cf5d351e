import { permissions } from '@/platform/phone/permissions';
import { commonStrings } from '@/strings/commonStrings';
import { confirm, showMessage } from './feedback';

/**
 * Explains that the app needs a permission the user has denied, and offers to open the settings where that is possible.
 */
export function explainDeniedPermission(message: string): void {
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
