import { useState } from 'react';
import { uiStrings } from '../uiStrings';
import { FieldFrame, type FieldProps } from './FieldFrame';

interface InputPasswordProps extends FieldProps {
  /** Icon of the button while the text is hidden. */
  showPasswordIcon?: string;
  hidePasswordIcon?: string;
}

/** A text field that hides its text until the user chooses to show it. */
export function InputPassword({
  leftIconName = 'lock',
  showPasswordIcon = 'visibility-off',
  hidePasswordIcon = 'visibility',
  textInputStyle,
  ...props
}: InputPasswordProps) {
  const [hidePassword, setHidePassword] = useState(true);
  return (
    <FieldFrame
      {...props}
      leftIconName={leftIconName}
      secureTextEntry={hidePassword}
      textInputStyle={[{ letterSpacing: 0 }, textInputStyle]}
      rightButton={{
        iconName: hidePassword ? showPasswordIcon : hidePasswordIcon,
        label: hidePassword ? uiStrings.showPassword : uiStrings.hidePassword,
        onPress: () => setHidePassword(!hidePassword),
      }}
    />
  );
}
