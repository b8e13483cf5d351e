import { connection } from '@/connection';
import { confirm, showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { getPinCode } from '@/store/selectors/homeConfigSelectors';
import { isAdminSelector } from '@/store/selectors/memberSelectors';
import { getStore } from '@/store/storeHandle';
import { commonStrings, securityStrings } from '@/strings';
import { askForPin } from './askForPin';

/**
 * For what nobody may do without the home's PIN, not even where there is none yet: then the way leads to a new one,
 * on the page of that key. The demo home never gets one.
 */
export function requirePin(act: () => void, page: 'createPinCode' | 'createPinCode2', hint?: string): void {
  const store = getStore();
  if (!store) return;
  // While nobody knows whether there is a PIN the prompt waits, and it lets pass when there turns out to be none.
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
 * For what asks for no PIN, but is worth nothing in a home without one: then the way leads to a new one first. While
 * nobody knows whether there is one, this asks for it, too.
 */
export function needPin(act: () => void): void {
  const store = getStore();
  if (!store) return;
  if (getPinCode(store.getState())) act();
  else if (connection.isBotMode()) showMessage(securityStrings.demoHasNoPin, { onOk: act });
  else requirePin(act, 'createPinCode');
}

/** For what takes the home's PIN to undo: not for who has none and can't make one. */
export function ifUndoable(act: () => void): void {
  const state = getStore()?.getState();
  if (!state) return;
  if (getPinCode(state) !== '' || isAdminSelector(state) || connection.isBotMode()) act();
  else showMessage(securityStrings.armingNeedsPin);
}
