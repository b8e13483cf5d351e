import { uiStrings } from '../uiStrings';
import { FieldFrame, type FieldProps } from './FieldFrame';

/** A text field with a clear button. */
export const Input = ({ leftIconName = 'account-circle', ...props }: FieldProps) => (
  <FieldFrame
    {...props}
    leftIconName={leftIconName}
    rightButton={{ iconName: 'close', label: uiStrings.clear }}
  />
);
