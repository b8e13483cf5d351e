import { useRef } from 'react';
import { connection } from '@/connection';
import { confirm, getFailureReason, hasSucceeded, runWithLoading, showMessage } from '@/handles/feedback';
import { useAppStore } from '@/store/hooks';
import { ROLE, USER_TYPE } from '@/store/roles';
import { listUsers } from '@/store/selectors/homeConfigSelectors';
import { findMember } from '@/store/selectors/memberSelectors';
import { getPhonenumber } from '@/store/services/phoneNumber';
import { isPhoneNumber, isValidEmail } from '@/store/services/validators';
import type { HomeUser } from '@/store/types';
import { commonStrings, userStrings } from '@/strings';
import { ACCOUNT_FORM_WIDTH, type AccountDraft, AccountForm } from './AccountForm';

/** Returns a function that asks for an account and shares the home with it. */
export function useAddMember(): () => void {
  const store = useAppStore();
  const { country, userInfo } = store.getState().config;
  const draft = useRef<AccountDraft>({
    user: '',
    shareByEmail: false,
    // Users who sign in by email or type their calling code may never have chosen a country.
    country: userInfo.phone?.startsWith(`+${country.callingCode}`)
      ? country
      : { callingCode: '84', cca2: 'VN' },
  }).current;

  const openDialog = () =>
    confirm({
      title: userStrings.titleShareuser,
      width: ACCOUNT_FORM_WIDTH,
      hasTextInput: true,
      renderContent: () => <AccountForm draft={draft} />,
      confirmText: userStrings.continue,
      onConfirm: () => void share(),
    });
  /** Shows an error message, then the dialog again with the text that the user has typed. */
  const showError = (message?: string) => showMessage(message, { onOk: openDialog });
  const showKnownMember = ({ enable }: HomeUser) =>
    showError(Number(enable) === 1 ? userStrings.userEmailShared : userStrings.userEmailRemoved);

  const share = async () => {
    const error = findAccountError(draft);
    if (error) return showError(error);
    const account = draft.shareByEmail
      ? { email: draft.user.trim() }
      : { phone: getPhonenumber(draft.user, draft.country.callingCode) };
    const knownMember = listUsers(store.getState()).find(({ email, phone }) =>
      [email, phone].includes(account.email ?? account.phone),
    );
    if (knownMember) return showKnownMember(knownMember);

    const outcome = await runWithLoading(() => connection.checkInfoUser(account), {
      failed: '',
      isDone: hasSucceeded,
    });
    if (!outcome.isDone) return showError(getFailureReason(outcome));
    const userid = outcome.data?.userid;
    // Without an id the home would get a member that belongs to no account.
    if (!userid) return showError(commonStrings.requestFailed);
    // Adding a member again, under another address, would remove all their rights.
    const sameMember = findMember(listUsers(store.getState()), userid);
    if (sameMember) return showKnownMember(sameMember);
    const member = {
      userid,
      admin: ROLE.USER,
      // Only this request calls the field `typeUser`. Elsewhere the cloud calls it `user_type`.
      typeUser: USER_TYPE.USER,
      enable: 1 as const,
      devices: [],
    };
    await runWithLoading(() => connection.addUser(member), {
      done: userStrings.successShareUser,
      isDone: hasSucceeded,
    });
  };

  return () => {
    draft.user = '';
    openDialog();
  };
}

function findAccountError({ user, shareByEmail, country }: AccountDraft): string | undefined {
  if (!user.trim()) return userStrings.userEmailEmpty;
  if (shareByEmail) return isValidEmail(user.trim()) ? undefined : userStrings.emailInvalid;
  return isPhoneNumber(getPhonenumber(user, country.callingCode))
    ? undefined
    : userStrings.phonenumberInvalid;
}
