import { connection } from '@/connection';
import { confirm, getFailureReason, runWithLoading } from '@/handles/feedback';
import { useAppStore } from '@/store/hooks';
import { isCurrentPassword } from '@/store/selectors/memberSelectors';
import type { Id } from '@/store/types';
import { homeStrings } from '@/strings';
import { askForText } from '@/ui/dialog/askForText';
import { handleHomeDeleted } from '@/workflows/homes/handleHomeDeleted';

/** Returns a function that deletes a home, after asking for the account's password and for a code from the cloud. */
export function useDeleteHome(home_id?: Id): () => void {
  const store = useAppStore();

  const askForPassword = (value = '') =>
    askForText({
      title: homeStrings.notify,
      message: homeStrings.confirmDeleteHome,
      placeholder: homeStrings.passwordPlaceholder,
      isPassword: true,
      value,
      onConfirm: checkPassword,
    });

  const checkPassword = async (typed: string) => {
    if (!isCurrentPassword(store.getState(), typed)) {
      confirm({
        title: homeStrings.titleWarning,
        message: homeStrings.errorrPasswordDontMatch,
        confirmText: homeStrings.retryBtn,
        onConfirm: () => askForPassword(typed),
      });
      return;
    }
    const { isDone } = await runWithLoading(() => connection.deleteHome(home_id as Id));
    if (isDone) askForCode();
  };

  const askForCode = (value = '', error?: string) =>
    askForText({
      title: homeStrings.notify,
      message: homeStrings.confirmVerifyCode,
      value,
      error,
      onConfirm: confirmCode,
    });

  const confirmCode = async (verify_code: string) => {
    const { config, authen } = store.getState();
    const email = config.user.email || authen.currentUser.email;
    const phonenumber = config.user.phonenumber || authen.currentUser.phonenumber;
    const outcome = await runWithLoading(
      () => connection.confirmDeleteHome({ verify_code, email, phonenumber, home_id }),
      { done: homeStrings.successDeleteHome, failed: '' },
    );
    if (!outcome.isDone) {
      askForCode(verify_code, getFailureReason(outcome));
      return;
    }
    handleHomeDeleted(home_id as Id);
  };

  return () => askForPassword();
}
