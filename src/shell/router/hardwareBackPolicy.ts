import { confirm, isWaitingForAnswer } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { takeOwnWayBack } from '@/handles/ownWayBack';
import { exitApp } from '@/platform/input/hardwareBack';
import { commonStrings } from '@/strings';
import type { RouteTable } from './tree/routeTree';

const BEFORE_SIGN_IN = ['loadingInitial', 'appIntro', 'login'];
const INSTALLERS_MENU = 'tabbar';

/**
 * The phone's back button: out of the app before sign-in, nowhere from the main screens, else where the screen's own
 * arrow leads. Like a touch it does nothing while something is saved.
 */
export function goBackByButton({ withoutButtonBack }: RouteTable): boolean {
  if (isWaitingForAnswer()) return true;
  const key = navigation.currentKey() ?? '';
  if (BEFORE_SIGN_IN.includes(key)) takeOwnWayBack() || exitApp();
  else if (key === INSTALLERS_MENU)
    confirm({ message: commonStrings.confirmExitApp, confirmText: commonStrings.ok, onConfirm: exitApp });
  else if (!withoutButtonBack?.includes(key) && !takeOwnWayBack()) navigation.back();
  return true;
}
