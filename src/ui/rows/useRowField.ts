import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { uiStrings } from '../uiStrings';

export interface RowFieldHandle {
  focus(): void;
  blur(): void;
}

interface RowFieldOptions {
  ref?: Ref<RowFieldHandle>;
  value?: string;
  onChangeText?: (text: string) => void;
  /** Returns the text to show, given the typed text and the previous one. */
  mask?: (typed: string, before: string) => string;
  isPassword: boolean;
}

/** Editing logic of `RowInput` and `RowInput2`: typing, clearing, and hiding a password. */
export function useRowField({ ref, value, onChangeText, mask, isPassword }: RowFieldOptions) {
  const input = useRef<TextInput>(null);
  const [text, setText] = useState(value ?? '');
  const [showClearIcon, setShowClearIcon] = useState(text !== '');
  const [hidePassword, setHidePassword] = useState(isPassword);
  useImperativeHandle(
    ref,
    () => ({ focus: () => input.current?.focus(), blur: () => input.current?.blur() }),
    [],
  );

  const passwordLabel = hidePassword ? uiStrings.showPassword : uiStrings.hidePassword;
  return {
    input,
    text,
    setText,
    hidePassword,
    /** Whether the right button can clear a text, or show or hide a password. */
    hasButton: isPassword || showClearIcon,
    buttonLabel: isPassword ? passwordLabel : uiStrings.clear,
    change(typed: string) {
      const changed = mask ? mask(typed, text) : typed;
      setText(changed);
      setShowClearIcon(changed !== '');
      onChangeText?.(changed);
    },
    pressButton() {
      if (isPassword) {
        setHidePassword(!hidePassword);
        return;
      }
      onChangeText?.('');
      setText('');
      setShowClearIcon(false);
      input.current?.clear();
      input.current?.focus();
    },
  };
}
