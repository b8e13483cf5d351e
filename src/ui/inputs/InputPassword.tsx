import { useState } from 'react';
import { uiStrings } from '../uiStrings';
import { FieldFrame, type FieldProps } from './FieldFrame';

/** A text field that masks its text until asked to show it. */
export function InputPassword(props: FieldProps) {
  const [hidePassword, setHidePassword] = useState(true);
  return (
    <FieldFrame
      {...props}
      leftIconName="lock"
      secureTextEntry={hidePassword}
      textInputStyle={{ letterSpacing: 0 }}
      rightButton={{
        iconName: hidePassword ? 'visibility-off' : 'visibility',
        label: hidePassword ? uiStrings.showPassword : uiStrings.hidePassword,
        onPress: () => setHidePassword(!hidePassword),
      }}
    />
  );
}
