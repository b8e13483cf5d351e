import { useState } from 'react';
import { uiStrings } from '../uiStrings';
import { FieldFrame, type FieldProps } from './FieldFrame';

interface InputPasswordProps extends FieldProps {
  /** The button's glyph while the text is masked. */
  showPasswordIcon?: string;
  hidePasswordIcon?: string;
}

/** A text field that masks its text until asked to show it. */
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
