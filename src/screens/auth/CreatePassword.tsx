import { useState } from 'react';
import { connection } from '@/connection';
import { hasSucceeded, runWithLoading, showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import type { Id } from '@/store/types';
import { authStrings } from '@/strings';
import { Button } from '@/ui';
import { findPasswordError, NewPasswordFields } from '@/ui/inputs/NewPasswordFields';
import { BackLink, FormPage } from './FormPage';

/** Account and new password that fill the sign-in form after a reset. */
export interface ResetAccount {
  phonenumber?: string;
  email?: string;
  password: string;
}

interface CreatePasswordProps {
  verify_code: string;
  email?: string;
  phonenumber?: string;
  customer_id?: Id;
  onDoneForgot: (account: ResetAccount) => void;
}

/** Last step of a password reset: sets the new password. */
export function CreatePassword({ onDoneForgot, ...account }: CreatePasswordProps) {
  const [newPassword, setNewPassword] = useState({ password: '', confirmation: '' });

  const handleReset = async () => {
    const error = findPasswordError(newPassword);
    if (error) {
      showMessage(error);
      return;
    }
    const { password, confirmation } = newPassword;
    const { isDone } = await runWithLoading(
      () => connection.resetPassword({ ...account, password, password_confirm: confirmation }),
      { done: authStrings.successRestPassword, isDone: hasSucceeded },
    );
    if (!isDone) return;
    openLogin();
    onDoneForgot({ email: account.email, phonenumber: account.phonenumber, password });
  };

  return (
    <FormPage footer={<BackLink onPress={openLogin} />}>
      <NewPasswordFields
        placeholder={authStrings.newPassword}
        value={newPassword}
        onChange={setNewPassword}
      />
      <Button title={authStrings.resetPassword} onPress={handleReset} />
    </FormPage>
  );
}

const openLogin = () => navigation.jump('login');
