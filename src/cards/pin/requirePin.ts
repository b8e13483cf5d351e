import { connection } from '@/connection';
import { confirm, showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { getPinCode } from '@/store/selectors/homeConfigSelectors';
import { isAdminSelector } from '@/store/selectors/memberSelectors';
import { getStore } from '@/store/storeHandle';
import { commonStrings, securityStrings } from '@/strings';
import { askForPin } from './askForPin';

/**
 * Runs `act` after the user has entered the home's PIN. If the home has none, `act` doesn't run, and an admin is asked
 * to create one on the screen `page`. The demo home never has a PIN, so there `act` runs at once.
 */
export function requirePin(act: () => void, page: 'createPinCode' | 'createPinCode2', hint?: string): void {
  const store = getStore();
  if (!store) return;
  // While the PIN isn't known yet, the prompt waits for it. It also calls back if the home turns out to have none.
  const hasNone = () => getPinCode(store.getState()) === '';
  if (!hasNone()) askForPin(() => (hasNone() ? requirePin(act, page, hint) : act()), hint);
  else if (connection.isBotMode()) act();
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
 * Runs `act` if the home has a PIN, without asking for it. If the home has none, `act` doesn't run, and an admin is
 * asked to create one. In the demo home, `act` runs after a message. While the PIN isn't known yet, the user has to
 * enter it.
 */
export function requirePinSetup(act: () => void): void {
  const store = getStore();
  if (!store) return;
  if (getPinCode(store.getState())) act();
  else if (connection.isBotMode()) showMessage(securityStrings.demoHasNoPin, { onOk: act });
  else requirePin(act, 'createPinCode');
}

/** Runs `act` only if the user can undo it later, which takes a PIN: the home has one, or the user may create one. */
export function runIfUserCanUndo(act: () => void): void {
  const state = getStore()?.getState();
  if (!state) return;
  if (getPinCode(state) !== '' || isAdminSelector(state) || connection.isBotMode()) act();
  else showMessage(securityStrings.armingNeedsPin);
}
