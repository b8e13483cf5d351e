import { useRef, useState } from 'react';
import { Image, LayoutAnimation, Pressable, StyleSheet, Text, View } from 'react-native';
import { connection } from '@/connection';
import { demoSettings } from '@/demo/demoSettings';
import { showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { changeTypeLogin, loginAction } from '@/store/actions/authActions';
import { changeCountry, rememberAccount } from '@/store/actions/configActions';
import { getPhonenumber } from '@/store/appUtils';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { isValidEmail } from '@/store/services/validators';
import { authStrings } from '@/strings';
import {
  BodyLogin,
  Button,
  ButtonLabel,
  Checkbox,
  Icon,
  Input,
  InputPassword,
  InputPhoneCode,
  KeyBoardScroll,
} from '@/ui';
import type { FieldHandle } from '@/ui/inputs/FieldFrame';
import { CustomLayoutSpring } from '@/ui/layoutAnimations';
import { PressArea } from '@/ui/press/PressArea';
import { common, imgs } from '@/ui/theme';
import { UpdateProfileForm } from './UpdateProfileForm';
import { showServerType, useServerSwitch } from './useServerSwitch';

interface Account {
  phonenumber?: string;
  email?: string;
  password?: string;
}

const SERVER_PRESS_MS = 2000;

/** The first screen of everyone who isn't signed in: the way to their homes, or into the demo home. */
export function Login() {
  const dispatch = useAppDispatch();
  const { autoLogin, country, loginWithEmail, user } = useAppSelector(({ config }) => config);
  const [account, setAccount] = useState(() => ({
    phonenumber: withoutCallingCode(user.phonenumber, country.callingCode),
    email: user.email ?? '',
    password: user.password,
  }));
  const [needUpdateProfile, setNeedUpdateProfile] = useState(false);
  const passwordField = useRef<FieldHandle>(null);
  const serverSwitch = useServerSwitch();

  const email = account.email.trim();
  const phonenumber = getPhonenumber(account.phonenumber, country.callingCode);
  const change = (field: keyof Account) => (text: string) =>
    setAccount((typed) => ({ ...typed, [field]: text }));

  const findError = (): string | undefined => {
    if (!loginWithEmail && !account.phonenumber.trim()) return authStrings.errorPhoneNumberIsNull;
    if (loginWithEmail && !email) return authStrings.errorEmailIsNull;
    if (loginWithEmail && !isValidEmail(email)) return authStrings.errorEmailNotValid;
    return account.password.trim() ? undefined : authStrings.errorPasswordIsNull;
  };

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
    leaveDemoMode();
    const identity = loginWithEmail ? { email } : { phonenumber };
    dispatch(loginAction({ ...identity, password: account.password, callbackLogin: toggleProfileForm }));
  };

  const handleDemoMode = () => {
    connection.setDemoMode(true);
    dispatch(rememberAccount(false));
    dispatch(loginAction({ phonenumber: demoSettings.phonenumber, password: demoSettings.password }));
  };

  const onDoneForgotPassword = (reset: Account) => {
    setAccount({
      phonenumber: reset.phonenumber ?? '',
      email: reset.email ?? '',
      password: reset.password ?? '',
    });
    setNeedUpdateProfile(false);
  };

  const identityField = {
    leftIcon: true,
    rightIcon: true,
    rounded: true,
    autoComplete: 'username',
    submitBehavior: 'submit',
    onSubmitEditing: () => passwordField.current?.focus(),
  } as const;

  const signInForm = (
    <>
      <Checkbox
        title={authStrings.loginWithEmail}
        isCheck={loginWithEmail}
        onChange={() => {
          LayoutAnimation.configureNext(CustomLayoutSpring);
          dispatch(changeTypeLogin());
        }}
        titleStyle={styles.checkboxTitle}
        style={styles.checkbox}
      />
      {loginWithEmail ? (
        <Input
          {...identityField}
          placeholder={authStrings.email}
          leftIconName="email"
          keyboardType="email-address"
          maxLength={50}
          value={account.email}
          onChangeText={change('email')}
        />
      ) : (
        <InputPhoneCode
          {...identityField}
          placeholder={authStrings.phonenumber}
          leftIconName="smartphone"
          keyboardType="numeric"
          maxLength={15}
          country={country}
          onChangeCountry={(picked) => dispatch(changeCountry(picked))}
          value={account.phonenumber}
          onChangeText={change('phonenumber')}
        />
      )}
      <InputPassword
        ref={passwordField}
        textInputRef="password"
        leftIcon
        rightIcon
        rounded
        placeholder={authStrings.password}
        autoComplete="current-password"
        returnKeyType="done"
        onSubmitEditing={handleLogin}
        value={account.password}
        onChangeText={change('password')}
      />
      <Checkbox
        title={authStrings.keepMeSignedIn}
        isCheck={autoLogin}
        onChange={() => {
          serverSwitch.countPress();
          dispatch(rememberAccount(undefined));
        }}
        onLongPress={serverSwitch.change}
        delayLongPress={SERVER_PRESS_MS}
        titleStyle={styles.checkboxTitle}
        style={styles.checkbox}
      />
      <Button rounded title={authStrings.login} onPress={handleLogin} />
      <ButtonLabel
        title={authStrings.forgotPassword}
        onPress={() => {
          leaveDemoMode();
          navigation.open('forgotPassword', { onDoneForgot: onDoneForgotPassword });
        }}
      />
      <ButtonLabel title="Demo mode" onPress={handleDemoMode} style={styles.demo} />
    </>
  );

  return (
    <BodyLogin>
      <KeyBoardScroll contentContainerStyle={styles.page}>
        <Pressable
          accessible={false}
          tabIndex={-1}
          onLongPress={showServerType}
          delayLongPress={SERVER_PRESS_MS}
          style={styles.head}
        >
          <Image source={imgs().logo} style={styles.logo} />
        </Pressable>
        <View role="form" style={styles.form}>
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
        </View>
        {needUpdateProfile ? (
          <PressArea feedback="fade" onPress={toggleProfileForm} style={styles.back}>
            <Icon name="arrow-back" size={24} color={palette.COLOR_TEXT_ACTIVE} />
            <Text style={styles.backText}>{authStrings.back}</Text>
          </PressArea>
        ) : (
          <ButtonLabel
            firstTitle={authStrings.notAccount}
            firstTitleStyle={styles.question}
            title={authStrings.register}
            onPress={() => {
              leaveDemoMode();
              navigation.open('register');
            }}
          />
        )}
      </KeyBoardScroll>
    </BodyLogin>
  );
}

/** It is still on when the user left its homes by the back arrow. */
const leaveDemoMode = (): void => {
  if (connection.isBotMode()) connection.setDemoMode(false);
};

/** The stored number is a whole one, while the field shows its calling code apart. */
const withoutCallingCode = (phonenumber: string, callingCode: string): string =>
  phonenumber.startsWith(`+${callingCode}`) ? phonenumber.slice(callingCode.length + 1) : phonenumber;

const palette = common();

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', paddingVertical: 16 },
  head: { marginTop: 'auto' },
  logo: { width: 128, height: 128 },
  form: { alignItems: 'center', gap: 16, marginTop: 32, marginBottom: 'auto' },
  checkbox: { alignSelf: 'flex-start', paddingLeft: 16, paddingBottom: 0 },
  checkboxTitle: { fontSize: palette.FONT_SIZE_CONTENT },
  demo: {
    width: 300,
    height: 40,
    justifyContent: 'center',
    alignItems: 'center',
    borderRadius: 20,
    borderWidth: 1,
    borderColor: palette.COLOR_TEXT_ACTIVE,
  },
  question: { paddingLeft: 24 },
  back: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 8 },
  backText: {
    color: palette.COLOR_TEXT_ACTIVE,
    fontSize: palette.FONT_SIZE_CONTENT,
    fontWeight: palette.FONT_WEIGHT_HEADER,
  },
});
