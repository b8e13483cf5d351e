import { connection } from '@/connection';
import { confirm, showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { getPinCode } from '@/store/selectors/homeConfigSelectors';
import { isAdminSelector } from '@/store/selectors/memberSelectors';
import { getStore } from '@/store/storeHandle';
import { commonStrings } from '@/strings';
import { askForPin } from './askForPin';

/**
 * Runs `action` after the user has entered the home's PIN. If the home has none, `action` doesn't run, and an admin is
 * asked to create one on the screen `page`. The demo home never has a PIN, so there `action` runs at once.
 */
export function requirePin(
  action: () => void,
  page: 'createPinCode' | 'createPinCode2',
  hint?: string,
): void {
  const store = getStore();
  if (!store) return;
  // The prompt may open before the app has received the PIN. If the home turns out to have none, the prompt runs its
  // callback without asking. In that case, the callback calls `requirePin` a second time.
  const hasNoPin = () => getPinCode(store.getState()) === '';
  if (!hasNoPin()) askForPin(() => (hasNoPin() ? requirePin(action, page, hint) : action()), hint);
  else if (connection.isBotMode()) action();
  else if (!isAdminSelector(store.getState())) showMessage(commonStrings.pinIsForAdmin);
  else {
    confirm({
      message: commonStrings.warningCreatePinCode,
      confirmText: commonStrings.createPinCode,
      onConfirm: () => navigation.open(page),
    });
  }
}
