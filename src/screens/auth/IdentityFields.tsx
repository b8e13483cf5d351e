import { LayoutAnimation, StyleSheet } from 'react-native';
import { changeTypeLogin } from '@/store/actions/authActions';
import { changeCountry } from '@/store/actions/configActions';
import { getPhonenumber } from '@/store/appUtils';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { authStrings } from '@/strings';
import { Checkbox, Input, InputPhoneCode } from '@/ui';
import { CustomLayoutSpring } from '@/ui/layoutAnimations';
import { common } from '@/ui/theme';

/** What the user typed; the settings say which of the two counts. */
export interface TypedIdentity {
  phonenumber: string;
  email: string;
}

interface IdentityFieldsProps {
  /** Of the box that changes from phone numbers to e-mail addresses. */
  title: string;
  typed: TypedIdentity;
  onChange: (field: keyof TypedIdentity, text: string) => void;
  /** Usually leads to the next field. */
  onSubmit?: () => void;
}

/** Who the user is: by phone number or by e-mail address. */
export function IdentityFields({ title, typed, onChange, onSubmit }: IdentityFieldsProps) {
  const dispatch = useAppDispatch();
  const country = useAppSelector(({ config }) => config.country);
  const isEmail = useAppSelector(({ config }) => config.loginWithEmail);
  const field = {
    leftIcon: true,
    rightIcon: true,
    rounded: true,
    autoComplete: 'username',
    submitBehavior: 'submit',
    onSubmitEditing: onSubmit,
  } as const;
  return (
    <>
      <Checkbox
        title={title}
        isCheck={isEmail}
        onChange={() => {
          LayoutAnimation.configureNext(CustomLayoutSpring);
          dispatch(changeTypeLogin());
        }}
        titleStyle={checkboxStyles.title}
        style={checkboxStyles.box}
      />
      {isEmail ? (
        <Input
          {...field}
          placeholder={authStrings.email}
          leftIconName="email"
          keyboardType="email-address"
          maxLength={50}
          value={typed.email}
          onChangeText={(text) => onChange('email', text)}
        />
      ) : (
        <InputPhoneCode
          {...field}
          placeholder={authStrings.phonenumber}
          leftIconName="smartphone"
          keyboardType="numeric"
          maxLength={15}
          country={country}
          onChangeCountry={(picked) => dispatch(changeCountry(picked))}
          value={typed.phonenumber}
          onChangeText={(text) => onChange('phonenumber', text)}
        />
      )}
    </>
  );
}

/** Who the cloud is asked about, in the form that it knows. */
export function useIdentity({ phonenumber, email }: TypedIdentity) {
  const { country, loginWithEmail } = useAppSelector(({ config }) => config);
  return loginWithEmail
    ? { email: email.trim() }
    : { phonenumber: getPhonenumber(phonenumber, country.callingCode) };
}

export const checkboxStyles = StyleSheet.create({
  box: { alignSelf: 'flex-start', paddingLeft: 16, paddingBottom: 0 },
  title: { fontSize: common().FONT_SIZE_CONTENT },
});
