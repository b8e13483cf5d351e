import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { device } from '@/platform/device';
import { buttonWidth } from '../buttons/Button';
import { inputTextStyle } from '../fonts';
import { Icon } from '../Icon';
import { PressArea } from '../press/PressArea';
import { common } from '../theme';
import { getReturnKeyProps } from './getReturnKeyProps';

export interface FieldHandle {
  focus(): void;
}

export interface FieldProps extends Omit<TextInputProps, 'ref' | 'style'> {
  ref?: Ref<FieldHandle>;
  error?: boolean;
  /** Style of the field while `error` is true. Default: a red border. */
  errorStyle?: StyleProp<ViewStyle>;
  width?: number;
  height?: number;
  rounded?: boolean;
  borderRadius?: number;
  leftIcon?: boolean;
  leftIconName?: string;
  /** Whether to show a button at the right end while the field is focused and not empty. */
  rightIcon?: boolean;
  /** A background colour has no effect here, because the fill shows whether the field is focused. */
  style?: StyleProp<ViewStyle>;
  textInputStyle?: StyleProp<TextStyle>;
}

interface FieldFrameProps extends FieldProps {
  beforeText?: ReactNode;
  rightButton: { iconName: string; label: string; onPress?: () => void };
}

const ICON_SIZE = 24;
const palette = common();

/** Base of `Input`, `InputPassword` and `InputPhoneCode`. By default the right button clears the text. */
export function FieldFrame({
  ref,
  beforeText,
  rightButton,
  value,
  onChangeText,
  onFocus,
  onBlur,
  placeholder = '',
  placeholderTextColor = palette.INPUT_COLOR_TEXT_PLACEHOLDER,
  selectionColor = palette.INPUT_SELECTION_COLOR,
  returnKeyType = 'next',
  error = false,
  errorStyle = styles.error,
  width = buttonWidth,
  height = 40,
  rounded = true,
  borderRadius = 20,
  leftIcon = true,
  leftIconName,
  rightIcon = true,
  style,
  textInputStyle,
  ...textInputProps
}: FieldFrameProps) {
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus() }), []);
  const [isFocus, setIsFocus] = useState(false);
  const [text, setText] = useText(value);

  const change = (changed: string) => {
    onChangeText?.(changed);
    if (value === undefined || !onChangeText) setText(changed);
  };
  const clear = () => {
    onChangeText?.('');
    setText('');
  };

  return (
    <View
      style={[
        styles.frame,
        { width, height },
        style,
        rounded && { borderRadius },
        error && errorStyle,
        { backgroundColor: isFocus ? palette.INPUT_BACKGROUND_FORCUS : palette.INPUT_BACKGROUND_COLOR },
      ]}
    >
      {leftIcon && <Icon name={leftIconName} size={ICON_SIZE} color={palette.INPUT_COLOR_ICON} />}
      {beforeText}
      <TextInput
        underlineColorAndroid="transparent"
        autoCapitalize="none"
        autoCorrect={false}
        {...textInputProps}
        ref={input}
        value={text}
        onChangeText={change}
        onFocus={(event) => {
          setIsFocus(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setIsFocus(false);
          onBlur?.(event);
        }}
        placeholder={placeholder}
        placeholderTextColor={placeholderTextColor}
        selectionColor={device.os === 'ios' ? selectionColor : undefined}
        {...getReturnKeyProps(returnKeyType)}
        style={[styles.text, textInputStyle]}
      />
      {rightIcon && isFocus && text !== '' && (
        <PressArea
          keepsFocus
          // The Tab key skips the button, because the button disappears when the text field loses the focus.
          tabIndex={-1}
          onPress={rightButton.onPress ?? clear}
          accessibilityLabel={rightButton.label}
          style={styles.button}
        >
          <Icon name={rightButton.iconName} size={ICON_SIZE} color={palette.INPUT_COLOR_ICON} />
        </PressArea>
      )}
    </View>
  );
}

/** State of the shown text, like `useState`. Each change of `value` replaces the text. */
function useText(value: string | undefined) {
  const [text, setText] = useState(value ?? '');
  const [seenValue, setSeenValue] = useState(value);
  if (value !== seenValue) {
    setSeenValue(value);
    setText(value ?? '');
  }
  return [text, setText] as const;
}

const styles = StyleSheet.create({
  frame: { flexDirection: 'row', alignItems: 'center', paddingLeft: 16, paddingRight: 14 },
  error: { borderWidth: 1, borderColor: 'rgba(255, 0, 0, .3)' },
  text: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingVertical: 0,
    paddingLeft: 5,
    paddingRight: 8,
    color: palette.INPUT_COLOR_TEXT,
    fontSize: palette.FONT_SIZE_CONTENT,
    ...inputTextStyle,
  },
  button: {
    width: 32,
    height: 32,
    borderRadius: 16,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
