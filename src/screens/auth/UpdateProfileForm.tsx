/*
 * Collects a username and the contact that the user didn't sign in with, sends them as a profile
 * update and has the sign-in repeated afterwards. `loginEmail` decides what the second field asks
 * for, how it is checked and where its text ends up in the data.
 */
import { useState } from 'react';
import { showMessage } from '@/handles/feedback';
import { updateProfileRegister } from '@/store/actions/authActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getPhonenumber } from '@/store/services/phoneNumber';
import { isValidEmail } from '@/store/services/validators';
import { authStrings } from '@/strings';
import { Button, Input } from '@/ui';
import { ContactInput } from './ContactInput';

interface UpdateProfileFormProps {
  /** Phone number and email address. The user signs in with one of them, and the form asks for the other. */
  phonenumber: string;
  email: string;
  loginEmail: boolean;
  /**
   * Passed along as `onDoneUpdate`, so it runs after the update and not when the button is
   * pressed.
   */
  relogin: () => void;
}

/** Asks for account data that the cloud requires before it accepts the sign-in, then signs in again. */
export function UpdateProfileForm({ phonenumber, email, loginEmail, relogin }: UpdateProfileFormProps) {
  const dispatch = useAppDispatch();
  const country = useAppSelector(({ config }) => config.country);
  const [username, setUsername] = useState('');
  const [typedContact, setTypedContact] = useState('');
  const contact = typedContact.trim();

  // The contact is optional for users who signed in by email, where it is a phone number. Those
  // who signed in by phone have to enter a valid email address.
  const findError = (): string | undefined => {
    if (!username.trim()) return authStrings.errorUsernameIsNull;
    if (loginEmail) return undefined;
    if (!contact) return authStrings.errorEmailIsNull;
    return isValidEmail(contact) ? undefined : authStrings.errorEmailNotValid;
  };

  const onNext = () => {
    const error = findError();
    if (error) {
      showMessage(error);
      return;
    }
    // A blank contact gives `undefined`, so no number is made up from the calling code alone.
    const number = contact ? getPhonenumber(contact, country.callingCode) : undefined;
    // The identity used for signing in is passed on as it came, and the typed contact fills the
    // other field.
    const data = loginEmail
      ? { username, email, phonenumber: number }
      : { username, email: contact, phonenumber };
    dispatch(updateProfileRegister({ data, onDoneUpdate: relogin }));
  };

  return (
    <>
      <Input
        returnKeyType="done"
        placeholder={authStrings.username}
        maxLength={25}
        value={username}
        onChangeText={setUsername}
      />
      <ContactInput
        isEmail={!loginEmail}
        returnKeyType="done"
        onSubmitEditing={onNext}
        value={typedContact}
        onChangeText={setTypedContact}
      />
      <Button title={authStrings.update} onPress={onNext} />
    </>
  );
}
