import { uiStrings } from '../uiStrings';
import { FieldFrame, type FieldProps } from './FieldFrame';

interface InputProps extends FieldProps {
  rightIconName?: string;
}

/** A text field with a clear button. */
export const Input = ({ leftIconName = 'account-circle', rightIconName = 'close', ...props }: InputProps) => (
  <FieldFrame
    {...props}
    leftIconName={leftIconName}
    rightButton={{ iconName: rightIconName, label: uiStrings.clear }}
  />
);
