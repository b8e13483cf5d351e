import { useState } from 'react';
import { connection } from '@/connection';
import { getFailureReason, hasSucceeded, runWithLoading, showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { useAppSelector } from '@/store/hooks';
import { getLocalNumber } from '@/store/services/phoneNumber';
import { isValidEmail } from '@/store/services/validators';
import { useDeveloperTaps } from '@/store/useDeveloperTaps';
import { authStrings, commonStrings } from '@/strings';
import { Button } from '@/ui';
import type { ResetAccount } from './CreatePassword';
import { BackLink, FormPage } from './FormPage';
import { IdentityFields, type TypedIdentity, useIdentity } from './IdentityFields';
import { showSystemLog } from './systemLog/showSystemLog';
import { VerifyCodeForm } from './VerifyCodeForm';

/** Longest tap on the logo that counts towards opening the system log. */
const MAX_TAP_MS = 100;

/** Starts a password reset: sends a code to the user, checks it and opens the form for the new password. */
export function ForgotPassword({ onDoneForgot }: { onDoneForgot: (account: ResetAccount) => void }) {
  const { country, loginWithEmail: isEmail } = useAppSelector(({ config }) => config);
  const [typed, setTyped] = useState<TypedIdentity>({ phonenumber: '', email: '' });
  const [hasCode, setHasCode] = useState(false);
  const identity = useIdentity(typed);

  const findError = (): string | undefined => {
    if (!isEmail) return typed.phonenumber.trim() ? undefined : authStrings.errorPhoneNumberIsNull;
    if (!identity.email) return authStrings.errorEmailIsNull;
    return isValidEmail(identity.email) ? undefined : authStrings.errorEmailNotValid;
  };
  const sendCode = async (done?: string) => {
    const error = findError();
    if (error) {
      showMessage(error);
      return;
    }
    const outcome = await runWithLoading(() => connection.forgotPassword(identity), {
      done,
      failed: '',
      isDone: hasSucceeded,
    });
    if (outcome.isDone) setHasCode(true);
    else showMessage(getFailureReason(outcome));
  };
  const confirmCode = async (verify_code: string) => {
    const { isDone, data } = await runWithLoading(
      () => connection.forgotPasswordConfirm({ verify_code, action_type: 'forgot_pass', ...identity }),
      { isDone: hasSucceeded },
    );
    if (!isDone) return;
    navigation.open('createPassword', {
      verify_code,
      // For a reset, the cloud expects the phone number without its calling code.
      ...(isEmail
        ? { email: identity.email }
        : { phonenumber: getLocalNumber(typed.phonenumber, country.callingCode) }),
      customer_id: data?.customer_id,
      onDoneForgot,
    });
  };

  return (
    <FormPage
      onTapLogo={useDeveloperTaps(MAX_TAP_MS, showSystemLog)}
      footer={<BackLink onPress={navigation.back} />}
    >
      {hasCode ? (
        <VerifyCodeForm
          sentTo={identity.email ?? identity.phonenumber}
          onNext={confirmCode}
          onResend={() => sendCode(commonStrings.successResendVerifycode)}
        />
      ) : (
        <>
          <IdentityFields
            title={authStrings.loginWithEmail}
            typed={typed}
            onChange={(field, text) => setTyped((before) => ({ ...before, [field]: text }))}
            returnKeyType="done"
            onSubmit={() => sendCode()}
          />
          <Button title={authStrings.sendVerifyCode} onPress={() => sendCode()} />
        </>
      )}
    </FormPage>
  );
}
