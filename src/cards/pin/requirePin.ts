import { connection } from '@/connection';
import { confirm, showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { getPinCode } from '@/store/selectors/homeConfigSelectors';
import { isAdminSelector } from '@/store/selectors/memberSelectors';
import { getStore } from '@/store/storeHandle';
import { commonStrings, securityStrings } from '@/strings';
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

/**
 * Runs `action` if the home has a PIN, without asking for it. If the home has none, `action` doesn't run, and an admin
 * is asked to create one. The demo home can't have a PIN, so there `action` runs after a message.
 */
export function requirePinSetup(action: () => void): void {
  const store = getStore();
  if (!store) return;
  if (getPinCode(store.getState())) action();
  else if (connection.isBotMode()) showMessage(securityStrings.demoHasNoPin, { onOk: action });
  // If the app hasn't received the PIN yet, `requirePin` waits for the PIN and asks the user to enter it.
  else requirePin(action, 'createPinCode');
}

/**
 * Runs `action` only if the user can undo it later. Undoing takes a PIN, so the home must have one, or the user must be
 * allowed to create one.
 */
export function runIfUserCanUndo(action: () => void): void {
  const state = getStore()?.getState();
  if (!state) return;
  if (getPinCode(state) !== '' || isAdminSelector(state) || connection.isBotMode()) action();
  else showMessage(securityStrings.armingNeedsPin);
}
