import { LayoutAnimation, StyleSheet } from 'react-native';
import { changeTypeLogin } from '@/store/actions/authActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getPhonenumber } from '@/store/services/phoneNumber';
import { Checkbox } from '@/ui';
import { CustomLayoutSpring } from '@/ui/motion/layoutAnimations';
import { common } from '@/ui/theme';
import { ContactInput } from './ContactInput';

/** What the user typed; the settings say which of the two counts. */
export interface TypedIdentity {
  phonenumber: string;
  email: string;
}

interface IdentityFieldsProps {
  /** The title of the box that changes from phone numbers to e-mail addresses. */
  title: string;
  typed: TypedIdentity;
  onChange: (field: keyof TypedIdentity, text: string) => void;
  /** Usually leads to the next field. */
  onSubmit?: () => void;
}

/** Who the user is: by phone number or by e-mail address. */
export function IdentityFields({ title, typed, onChange, onSubmit }: IdentityFieldsProps) {
  const dispatch = useAppDispatch();
  const isEmail = useAppSelector(({ config }) => config.loginWithEmail);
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
      <ContactInput
        isEmail={isEmail}
        longestEmail={50}
        autoComplete="username"
        submitBehavior="submit"
        onSubmitEditing={onSubmit}
        value={isEmail ? typed.email : typed.phonenumber}
        onChangeText={(text) => onChange(isEmail ? 'email' : 'phonenumber', text)}
      />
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
