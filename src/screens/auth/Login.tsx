/*
 * Signs the user in with a phone number or an email address and a password, and swaps to a profile
 * form on the same page when the sign-in calls back for more data. The typed account lives in
 * `Login`, above both forms, so it survives the swap. `handleLogin` checks it, ends demo mode and
 * dispatches the sign-in with `toggleProfileForm` as the callback; the profile form gets
 * `handleLogin` in turn and runs it once the profile is updated. Each way out of the screen other
 * than the demo ends demo mode first.
 */
import { useRef, useState } from 'react';
import { LayoutAnimation, StyleSheet } from 'react-native';
import { connection } from '@/connection';
import { demoSettings } from '@/demo/demoSettings';
import { showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { loginAction } from '@/store/actions/authActions';
import { rememberAccount } from '@/store/actions/configActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getLocalNumber, getPhonenumber } from '@/store/services/phoneNumber';
import { isValidEmail } from '@/store/services/validators';
import { authStrings } from '@/strings';
import { Button, ButtonLabel, Checkbox, InputPassword } from '@/ui';
import { useSwipeBackLock } from '@/ui/bars/useSwipeBackLock';
import { buttonWidth } from '@/ui/buttons/Button';
import type { FieldHandle } from '@/ui/inputs/FieldFrame';
import { CustomLayoutSpring } from '@/ui/motion/layoutAnimations';
import { common } from '@/ui/theme';
import type { ResetAccount } from './CreatePassword';
import { BackLink, FormPage } from './FormPage';
import { checkboxStyles, IdentityFields } from './IdentityFields';
import { UpdateProfileForm } from './UpdateProfileForm';
import { showServerType, useServerSwitch } from './useServerSwitch';

/**
 * How long "Remember me" has to be held before the press counts as a long one, in milliseconds.
 */
const SERVER_PRESS_MS = 2000;

/** Sign-in screen. It also opens the demo home, the password reset and the registration. */
export function Login() {
  const dispatch = useAppDispatch();
  const { autoLogin, country, loginWithEmail, user } = useAppSelector(({ config }) => config);
  // Filled from the stored user on the first render only, so later changes in the store don't
  // overwrite what the user types. The phone number is kept in its local form and gets its calling
  // code back below.
  const [account, setAccount] = useState(() => ({
    phonenumber: getLocalNumber(user.phonenumber, country.callingCode),
    email: user.email ?? '',
    password: user.password,
  }));
  const [needUpdateProfile, setNeedUpdateProfile] = useState(false);
  const passwordField = useRef<FieldHandle>(null);
  const serverSwitch = useServerSwitch();
  // `BackLink` disables swiping back only while it is shown, and would enable it afterwards.
  useSwipeBackLock(true);

  // Derived on each render, so the sign-in and the profile form use the same values. With calling
  // code 84, "0912345" becomes "+84912345", and a change of country takes effect without typing
  // the number again.
  const email = account.email.trim();
  const phonenumber = getPhonenumber(account.phonenumber, country.callingCode);
  const change = (field: keyof typeof account, text: string) =>
    setAccount((typed) => ({ ...typed, [field]: text }));

  // Returns the first problem in the order of the fields, or `undefined` if the form can be sent.
  // Only the identity that is in use is checked. A password of nothing but spaces is refused, but
  // others are sent with their spaces.
  const findError = (): string | undefined => {
    if (!loginWithEmail && !account.phonenumber.trim()) return authStrings.errorPhoneNumberIsNull;
    if (loginWithEmail && !email) return authStrings.errorEmailIsNull;
    if (loginWithEmail && !isValidEmail(email)) return authStrings.errorEmailNotValid;
    return account.password.trim() ? undefined : authStrings.errorPasswordIsNull;
  };

  // Serves both as the callback of the sign-in and as the action of the back link, hence the flip
  // instead of a fixed value. The animation has to be configured before the state changes, since
  // it applies to the next layout.
  const toggleProfileForm = () => {
    LayoutAnimation.configureNext(CustomLayoutSpring);
    setNeedUpdateProfile((isShown) => !isShown);
  };

  const handleLogin = () => {
    const error = findError();
    if (error) {
      showMessage(error);
      return;
    }
    // Comes after the check, so a form with an error leaves demo mode as it is.
    leaveDemoMode();
    const identity = loginWithEmail ? { email } : { phonenumber };
    dispatch(loginAction({ ...identity, password: account.password, callbackLogin: toggleProfileForm }));
  };

  // Signs in with the demo account without touching the typed one. It passes no callback, so this
  // sign-in can't bring up the profile form.
  const handleDemoMode = () => {
    connection.setDemoMode(true);
    dispatch(loginAction({ phonenumber: demoSettings.phonenumber, password: demoSettings.password }));
  };

  // Takes over the account whose password was just reset, but leaves pressing "Login" to the user.
  // An identity that is absent becomes an empty text, because the checks call `trim` on both.
  const onDoneForgotPassword = ({ phonenumber = '', email = '', password }: ResetAccount) => {
    setAccount({ phonenumber, email, password });
    setNeedUpdateProfile(false);
  };

  const signInForm = (
    <>
      <IdentityFields
        title={authStrings.loginWithEmail}
        typed={account}
        onChange={change}
        onSubmit={() => passwordField.current?.focus()}
      />
      <InputPassword
        ref={passwordField}
        placeholder={authStrings.password}
        autoComplete="current-password"
        returnKeyType="done"
        onSubmitEditing={handleLogin}
        value={account.password}
        onChangeText={(text) => change('password', text)}
      />
      <Checkbox
        title={authStrings.keepMeSignedIn}
        isCheck={autoLogin}
        onChange={() => {
          // Each press is counted besides toggling the checkbox, since the count decides which
          // server a long press selects: none gives "product", one gives "develop".
          serverSwitch.countPress();
          dispatch(rememberAccount(undefined));
        }}
        onLongPress={serverSwitch.change}
        delayLongPress={SERVER_PRESS_MS}
        titleStyle={checkboxStyles.title}
        style={checkboxStyles.box}
      />
      <Button title={authStrings.login} onPress={handleLogin} />
      <ButtonLabel
        title={authStrings.forgotPassword}
        onPress={() => {
          // Demo mode has to end before the next screen opens, or that screen would still run in
          // it.
          leaveDemoMode();
          navigation.open('forgotPassword', { onDoneForgot: onDoneForgotPassword });
        }}
      />
      <ButtonLabel title={authStrings.demoMode} onPress={handleDemoMode} style={styles.demo} />
    </>
  );

  return (
    <FormPage
      onLongPressLogo={showServerType}
      footer={
        needUpdateProfile ? (
          <BackLink onPress={toggleProfileForm} />
        ) : (
          <ButtonLabel
            firstTitle={authStrings.notAccount}
            title={authStrings.register}
            onPress={() => {
              leaveDemoMode();
              navigation.open('register');
            }}
          />
        )
      }
    >
      {needUpdateProfile ? (
        <UpdateProfileForm
          relogin={handleLogin}
          phonenumber={phonenumber}
          email={email}
          loginEmail={loginWithEmail}
        />
      ) : (
        signInForm
      )}
    </FormPage>
  );
}

/** Ends demo mode, which is still on if the demo home couldn't be opened. */
const leaveDemoMode = (): void => {
  // Checks first, so the connection is left alone when demo mode is already off.
  if (connection.isBotMode()) connection.setDemoMode(false);
};

const styles = StyleSheet.create({
  demo: {
    width: buttonWidth,
    minHeight: 40,
    justifyContent: 'center',
    alignItems: 'center',
    borderRadius: 20,
    borderWidth: 1,
    borderColor: common().COLOR_TEXT_ACTIVE,
  },
});
