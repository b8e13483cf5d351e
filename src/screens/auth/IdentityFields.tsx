import { LayoutAnimation, StyleSheet } from 'react-native';
import { changeTypeLogin } from '@/store/actions/authActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getPhonenumber } from '@/store/services/phoneNumber';
import { Checkbox } from '@/ui';
import { CustomLayoutSpring } from '@/ui/motion/layoutAnimations';
import { common } from '@/ui/theme';
import { ContactInput } from './ContactInput';

/** Typed phone number and email address. `config.loginWithEmail` selects the one that is used. */
export interface TypedIdentity {
  phonenumber: string;
  email: string;
}

interface IdentityFieldsProps {
  /** Label of the checkbox that switches from phone numbers to email addresses. */
  title: string;
  typed: TypedIdentity;
  onChange: (field: keyof TypedIdentity, text: string) => void;
  /** "done" if the form has no other field. The keyboard then closes, so that the text isn't submitted twice. */
  returnKeyType?: 'next' | 'done';
  /** Called when the user submits the text, usually to focus the next field. */
  onSubmit?: () => void;
}

/** Input for the phone number or email address that identifies the user. */
export function IdentityFields({
  title,
  typed,
  onChange,
  returnKeyType = 'next',
  onSubmit,
}: IdentityFieldsProps) {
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
        autoComplete="username"
        returnKeyType={returnKeyType}
        submitBehavior={returnKeyType === 'done' ? 'blurAndSubmit' : 'submit'}
        onSubmitEditing={onSubmit}
        value={isEmail ? typed.email : typed.phonenumber}
        onChangeText={(text) => onChange(isEmail ? 'email' : 'phonenumber', text)}
      />
    </>
  );
}

/** Returns the phone number or email address in the format that the cloud expects. */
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
