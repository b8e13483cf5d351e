import { confirm, isRequestRunning } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { runScreenBackHandler } from '@/handles/screenBackHandler';
import { exitApp } from '@/platform/input/hardwareBack';
import { commonStrings } from '@/strings';
import { goBack } from './goBack';
import type { RouteTable } from './tree/routeTree';

const BEFORE_SIGN_IN = ['loadingInitial', 'appIntro', 'login'];
const INSTALLERS_MENU = 'tabbar';

/**
 * Handles the phone's back button. Before sign-in it closes the app, on the main screens it does nothing, and otherwise
 * it calls `goBack`. Like a touch, it is ignored while something is being saved.
 */
export function handleHardwareBack({ withoutButtonBack }: RouteTable): boolean {
  if (isRequestRunning()) return true;
  const key = navigation.currentKey() ?? '';
  if (BEFORE_SIGN_IN.includes(key)) runScreenBackHandler() || exitApp();
  else if (key === INSTALLERS_MENU)
    confirm({ message: commonStrings.confirmExitApp, confirmText: commonStrings.ok, onConfirm: exitApp });
  else if (!withoutButtonBack?.includes(key)) goBack();
  return true;
}
