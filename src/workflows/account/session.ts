import { delay } from 'redux-saga/effects';
import { connection } from '@/connection';
import { closeDialog, loading, showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { push } from '@/platform/phone/push';
import { logOut as logOutAction } from '@/store/actions/authActions';
import type { ActionOf } from '@/store/appAction';
import { commonStrings } from '@/strings';
import { isSignedOutScreen } from '../effects';

const LEAVE_AFTER_MS = 100;

export function* logOut() {
  // The sign-out has cancelled the workflows that would have closed the loading overlay and the dialog.
  loading.hide();
  closeDialog();
  connection.setDemoMode(false);
  connection._localData.clear();
  yield delay(LEAVE_AFTER_MS);
  navigation.reset('loadingInitial');
  void push.setSubscription(false);
}

export const handleTokenExpired = (action: ActionOf<'TOKEN_EXPIRED'>): void =>
  askToSignInAgain(commonStrings.tokenExpired, action);

export const handlePasswordChanged = (action: ActionOf<'ON_SYSTEM_USER_CHANGE_PASSWORD'>): void =>
  askToSignInAgain(commonStrings.userHadChangePassword, action);

/** Shows a dialog that signs the user out. The action's payload is the store's `dispatch`. */
function askToSignInAgain(
  message: string,
  { payload: dispatch }: ActionOf<'TOKEN_EXPIRED' | 'ON_SYSTEM_USER_CHANGE_PASSWORD'>,
): void {
  const isSignedIn = () => connection.getStore().getState().authen.loginSuccess;
  if (isSignedOutScreen() || !isSignedIn()) return;
  const signOut = () => {
    if (isSignedIn()) dispatch?.(logOutAction());
  };
  // The session would continue if Android's back button closed the dialog, or if another dialog replaced it.
  showMessage(message, { isFinal: true, onOk: signOut, onClose: signOut });
}
