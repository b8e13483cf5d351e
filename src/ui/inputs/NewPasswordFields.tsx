import { type Dispatch, type Ref, type SetStateAction, useRef } from 'react';
import { authStrings } from '@/strings';
import type { FieldHandle } from './FieldFrame';
import { InputPassword } from './InputPassword';

interface NewPassword {
  password: string;
  confirmation: string;
}

interface NewPasswordFieldsProps {
  ref?: Ref<FieldHandle>;
  /** The placeholder of the first field. */
  placeholder: string;
  value: NewPassword;
  /** Called twice before the next render if a password manager fills both fields at once. */
  onChange: Dispatch<SetStateAction<NewPassword>>;
}

const MIN_LENGTH = 6;

/** Two fields: the new password and its confirmation. */
export function NewPasswordFields({ ref, placeholder, value, onChange }: NewPasswordFieldsProps) {
  const confirmationField = useRef<FieldHandle>(null);
  return (
    <>
      <InputPassword
        autoComplete="new-password"
        ref={ref}
        placeholder={placeholder}
        submitBehavior="submit"
        onSubmitEditing={() => confirmationField.current?.focus()}
        value={value.password}
        onChangeText={(password) => onChange((before) => ({ ...before, password }))}
      />
      <InputPassword
        autoComplete="new-password"
        ref={confirmationField}
        placeholder={authStrings.confirmPassword}
        returnKeyType="done"
        value={value.confirmation}
        onChangeText={(confirmation) => onChange((before) => ({ ...before, confirmation }))}
      />
    </>
  );
}

export function findPasswordError({ password, confirmation }: NewPassword): string | undefined {
  const { length } = password.trim();
  if (length === 0) return authStrings.errorNewPasswordIsNull;
  if (length < MIN_LENGTH) return authStrings.errorPasswordMinLength;
  if (!confirmation.trim()) return authStrings.errorConfirmPasswordIsNull;
  return password === confirmation ? undefined : authStrings.errorConfirmPasswordNotEqualPassword;
}
