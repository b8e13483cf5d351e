import type { TextInputProps } from 'react-native';
import { commonStrings } from '@/strings';
import { uiStrings } from '../uiStrings';

/**
 * Returns a text field's props for the keyboard's return key. Number pads have none, so iPhones show a button above
 * them, which is English unless it gets a label.
 */
export const getReturnKeyProps = (returnKeyType: TextInputProps['returnKeyType']) => ({
  returnKeyType,
  inputAccessoryViewButtonLabel: returnKeyType === 'next' ? uiStrings.after : commonStrings.done,
});
