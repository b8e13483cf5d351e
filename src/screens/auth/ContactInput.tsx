import type { TextInputProps } from 'react-native';
import { changeCountry } from '@/store/actions/configActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { authStrings } from '@/strings';
import { Input, InputPhoneCode } from '@/ui';

interface ContactInputProps
  extends Pick<
    TextInputProps,
    'autoComplete' | 'submitBehavior' | 'returnKeyType' | 'onSubmitEditing' | 'value' | 'onChangeText'
  > {
  isEmail: boolean;
}

/** Input for an email address, or for a phone number with its country. */
export function ContactInput({ isEmail, ...field }: ContactInputProps) {
  const dispatch = useAppDispatch();
  const country = useAppSelector(({ config }) => config.country);
  return isEmail ? (
    <Input
      placeholder={authStrings.email}
      leftIconName="email"
      keyboardType="email-address"
      maxLength={50}
      {...field}
    />
  ) : (
    <InputPhoneCode
      placeholder={authStrings.phonenumber}
      country={country}
      onChangeCountry={(picked) => dispatch(changeCountry(picked))}
      {...field}
    />
  );
}
