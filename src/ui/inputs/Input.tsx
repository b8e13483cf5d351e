import { MaterialIcon } from '../MaterialIcon';
import { uiStrings } from '../uiStrings';
import { FieldFrame, type FieldProps } from './FieldFrame';

interface InputProps extends FieldProps {
  rightIconName?: string;
}

/** A text field with a clear button. */
export function Input({ leftIconName = 'account-circle', rightIconName = 'close', ...props }: InputProps) {
  return (
    <FieldFrame
      {...props}
      glyph={MaterialIcon}
      leftIconName={leftIconName}
      rightButton={{ iconName: rightIconName, label: uiStrings.clear }}
    />
  );
}
