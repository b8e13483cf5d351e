/*
 * Registers an account in two steps on one screen: a form for the identity and password, then a
 * form for the verification code. `Register` holds what the user typed in both steps, so the code
 * is confirmed for the identity that was registered, and going back shows the earlier texts again.
 * The second step appears only when the register action calls `onDone`. For one brand, the user
 * also has to accept two documents before the request is sent.
 */
import { useRef, useState } from 'react';
import { LayoutAnimation, StyleSheet } from 'react-native';
import { showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { brandConfig } from '@/platform/environment/brand';
import { settings } from '@/platform/environment/settings';
import { openLink } from '@/platform/phone/links';
import { register, registerConfirmVerifyCode, registerResendVerifyCode } from '@/store/actions/authActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { isValidEmail } from '@/store/services/validators';
import { authStrings } from '@/strings';
import { Button, ButtonLabel, Checkbox } from '@/ui';
import type { FieldHandle } from '@/ui/inputs/FieldFrame';
import { findPasswordError, NewPasswordFields } from '@/ui/inputs/NewPasswordFields';
import { CustomLayoutSpring } from '@/ui/motion/layoutAnimations';
import { BackLink, FormPage } from './FormPage';
import { checkboxStyles, IdentityFields, type TypedIdentity, useIdentity } from './IdentityFields';
import { VerifyCodeForm } from './VerifyCodeForm';

/** Creates an account, then asks for the code that the cloud sends to verify the phone number or email address. */
export function Register() {
  const dispatch = useAppDispatch();
  const isEmail = useAppSelector(({ config }) => config.loginWithEmail);
  // Keeps both identities side by side, so switching the checkbox back and forth loses neither
  // text.
  const [typed, setTyped] = useState<TypedIdentity>({ phonenumber: '', email: '' });
  const [newPassword, setNewPassword] = useState({ password: '', confirmation: '' });
  const [accepted, setAccepted] = useState({ terms: false, privacy: false });
  const [hasCode, setHasCode] = useState(false);
  const passwordField = useRef<FieldHandle>(null);
  // Follows `typed` on each render. The fields aren't shown during the second step, so it can't
  // change between registering, confirming and requesting another code.
  const identity = useIdentity(typed);

  // Used in both directions: `onDone` opens the code form and the back link closes it. The
  // animation is configured first because it applies to the layout change that follows.
  const showCodeForm = (isShown: boolean) => {
    LayoutAnimation.configureNext(CustomLayoutSpring);
    setHasCode(isShown);
  };
  const findError = (): string | undefined => {
    // The identity comes before the password, as on the screen: `??` looks at the password only if
    // the identity has no error.
    const error = (isEmail ? findEmailError : findPhoneError)(typed) ?? findPasswordError(newPassword);
    // Other brands don't show the checkboxes, so `accepted` stays false for them. Without this
    // return, they could never register.
    if (error || !brandConfig.isVesk) return error;
    if (!accepted.terms) return authStrings.errorTermOfService;
    return accepted.privacy ? undefined : authStrings.errorPrivacyPolicy;
  };
  // Shows the first error and sends nothing, or sends the request and leaves the form in place
  // until `onDone` runs. If that doesn't happen, the user can correct the fields and press again.
  const handleRegister = () => {
    const error = findError();
    if (error) {
      showMessage(error);
      return;
    }
    const { password, confirmation } = newPassword;
    dispatch(
      register({ ...identity, password, password_confirm: confirmation, onDone: () => showCodeForm(true) }),
    );
  };

  // Replaces the whole page, footer included. `Register` itself stays mounted, so its state
  // outlives the swap.
  if (hasCode) {
    return (
      <FormPage footer={<BackLink onPress={() => showCodeForm(false)} />}>
        <VerifyCodeForm
          sentTo={identity.email ?? identity.phonenumber}
          onNext={(verify_code) =>
            dispatch(registerConfirmVerifyCode({ verify_code, action_type: 'register', ...identity }))
          }
          onResend={() => dispatch(registerResendVerifyCode(identity))}
        />
      </FormPage>
    );
  }
  return (
    <FormPage
      footer={
        <ButtonLabel
          firstTitle={authStrings.haveAccount}
          title={authStrings.login}
          onPress={navigation.back}
        />
      }
    >
      <IdentityFields
        title={authStrings.registerWithEmail}
        typed={typed}
        onChange={(field, text) => setTyped((before) => ({ ...before, [field]: text }))}
        onSubmit={() => passwordField.current?.focus()}
      />
      <NewPasswordFields
        ref={passwordField}
        placeholder={authStrings.password}
        value={newPassword}
        onChange={setNewPassword}
      />
      {brandConfig.isVesk && (
        <>
          <Agreement
            title={authStrings.termOfService}
            page="/terms-of-service"
            isAccepted={accepted.terms}
            onChange={(terms) => setAccepted((before) => ({ ...before, terms }))}
          />
          <Agreement
            title={authStrings.privacyPolicy}
            page="/privacy-policy"
            isAccepted={accepted.privacy}
            onChange={(privacy) => setAccepted((before) => ({ ...before, privacy }))}
          />
        </>
      )}
      <Button title={authStrings.register} onPress={handleRegister} />
    </FormPage>
  );
}

/**
 * Refuses only a blank number. Its format isn't checked here.
 */
const findPhoneError = ({ phonenumber }: TypedIdentity): string | undefined =>
  phonenumber.trim() ? undefined : authStrings.errorPhoneNumberIsNull;

const findEmailError = ({ email }: TypedIdentity): string | undefined => {
  if (!email.trim()) return authStrings.errorEmailIsNull;
  return isValidEmail(email.trim()) ? undefined : authStrings.errorEmailNotValid;
};

interface AgreementProps {
  /**
   * Label of the checkbox. It is underlined and can be pressed as a link only if the site's
   * address is configured.
   */
  title: string;
  /** Path of the terms of use or the privacy policy on the brand's web site. */
  page: string;
  isAccepted: boolean;
  /**
   * Receives the new state from the checkbox, so the parent stores the value instead of flipping
   * its own.
   */
  onChange: (isAccepted: boolean) => void;
}

/** Checkbox for accepting the terms of use or the privacy policy. Pressing its title opens that document. */
const Agreement = ({ title, page, isAccepted, onChange }: AgreementProps) => (
  <Checkbox
    title={title}
    isCheck={isAccepted}
    onChange={({ checked }) => onChange(checked)}
    onPressTitle={settings.siteUrl ? () => void openLink(settings.siteUrl + page).catch(() => {}) : undefined}
    titleStyle={[checkboxStyles.title, !!settings.siteUrl && styles.link]}
    style={checkboxStyles.box}
  />
);

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } });
