import { type ComponentType, type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { device } from '@/platform/device';
import { typedText } from '../fonts';
import { PressArea } from '../press/PressArea';
import { windowSize } from '../screenSize';
import { common } from '../theme';

export interface FieldHandle {
  focus(): void;
}

export interface FieldProps extends Omit<TextInputProps, 'ref' | 'style'> {
  ref?: Ref<FieldHandle>;
  error?: boolean;
  errorStyle?: StyleProp<ViewStyle>;
  width?: number;
  height?: number;
  rounded?: boolean;
  borderRadius?: number;
  leftIcon?: boolean;
  leftIconName?: string;
  /** Enables the button at the right end, which shows while the field has the focus and a text. */
  rightIcon?: boolean;
  style?: StyleProp<ViewStyle>;
  textInputStyle?: StyleProp<TextStyle>;
  /** The name that the form keeps this field under. `focus()` needs one. */
  textInputRef?: string;
}

type Glyph = ComponentType<{ name?: string; size?: number; color?: ColorValue }>;

interface FieldFrameProps extends FieldProps {
  /** The icon set that both glyphs come from. */
  glyph: Glyph;
  beforeText?: ReactNode;
  rightButton: { iconName: string; label: string; onPress?: () => void };
}

const GLYPH_SIZE = 24;
const palette = common();
const defaultWidth = Math.min(300, windowSize.width - 24);

/** The look and behaviour that the three text inputs share. Its right button clears the text unless told otherwise. */
export function FieldFrame({
  ref,
  glyph: Glyph,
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
  width = defaultWidth,
  height = 40,
  rounded = false,
  borderRadius = 20,
  leftIcon = false,
  leftIconName,
  rightIcon = false,
  style,
  textInputStyle,
  textInputRef,
  ...textInputProps
}: FieldFrameProps) {
  const input = useRef<TextInput>(null);
  useImperativeHandle(
    ref,
    () => ({
      focus() {
        if (textInputRef) input.current?.focus();
      },
    }),
    [textInputRef],
  );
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
      {leftIcon && <Glyph name={leftIconName} size={GLYPH_SIZE} color={palette.INPUT_COLOR_ICON} />}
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
        returnKeyType={returnKeyType}
        style={[styles.text, textInputStyle, rightIcon && styles.besideButton]}
      />
      {rightIcon && isFocus && text !== '' && (
        <PressArea
          keepsFocus
          // It goes with the field's focus, and would take the keyboard's place in the form along.
          tabIndex={-1}
          onPress={rightButton.onPress ?? clear}
          accessibilityLabel={rightButton.label}
          style={styles.button}
        >
          <Glyph name={rightButton.iconName} size={GLYPH_SIZE} color={palette.INPUT_COLOR_ICON} />
        </PressArea>
      )}
    </View>
  );
}

/** The shown text: the caller's whenever that changes, the field's own in between. */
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
    color: palette.INPUT_COLOR_TEXT,
    fontSize: palette.FONT_SIZE_CONTENT,
    ...typedText,
  },
  besideButton: { paddingRight: 8 },
  button: {
    width: 32,
    height: 32,
    borderRadius: 16,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
