import { confirm, isWaitingForAnswer } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { exitApp } from '@/platform/input/hardwareBack';
import { commonStrings } from '@/strings';
import type { RouteTable } from './tree/routeTree';

const BEFORE_SIGN_IN = ['loadingInitial', 'appIntro', 'login'];
const INSTALLERS_MENU = 'tabbar';

/**
 * The phone's back button: out of the app before sign-in, nowhere from the main screens, else one screen back. Like
 * a touch it does nothing while something is saved.
 */
export function goBackByButton({ withoutButtonBack }: RouteTable): boolean {
  if (isWaitingForAnswer()) return true;
  const key = navigation.currentKey() ?? '';
  if (BEFORE_SIGN_IN.includes(key)) exitApp();
  else if (key === INSTALLERS_MENU)
    confirm({ message: commonStrings.confirmExitApp, confirmText: commonStrings.ok, onConfirm: exitApp });
  else if (!withoutButtonBack?.includes(key)) navigation.back();
  return true;
}
