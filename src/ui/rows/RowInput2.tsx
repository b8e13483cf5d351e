import { type ReactNode, type Ref, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
} from 'react-native';
import { device } from '@/platform/device';
import { ButtonIcon } from '../buttons';
import { typedText } from '../fonts';
import { common } from '../theme';
import { type RowGeometry, splitGeometry } from './rowGeometry';
import { type RowFieldHandle, useRowField } from './useRowField';

interface RowInput2Props
  extends RowGeometry,
    Omit<TextInputProps, keyof RowGeometry | 'ref' | 'value' | 'onFocus' | 'onBlur'> {
  ref?: Ref<RowFieldHandle>;
  value?: string;
  /** Changes what is typed before anybody sees it. */
  mask?: (typed: string, before: string) => string;
  typeInput?: 'normal' | 'password';
  /** The user has come to the field. */
  onEnter?: () => void;
  /** The user has finished: the field has lost the focus. */
  onLeave?: () => void;
  inputStyle?: StyleProp<TextStyle>;
  /** False never shows the clear or show button. */
  enableRightButton?: boolean;
  /** Drawn after the field, at the right end. */
  rightTitleComponent?: () => ReactNode;
  borderRadiusNumber?: number;
}

const palette = common();

/** A row that is all text field. It follows its owner's `value` only when that changes. */
export function RowInput2({ borderRadiusNumber, ...props }: RowInput2Props) {
  const { frame, rest } = splitGeometry(props, borderRadiusNumber);
  const {
    ref,
    value,
    onChangeText,
    mask,
    returnKeyType = 'next',
    typeInput = 'normal',
    editable = true,
    onEnter,
    onLeave,
    inputStyle,
    enableRightButton = true,
    rightTitleComponent,
    style,
    ...textInputProps
  } = rest;
  const isPassword = typeInput === 'password';
  const field = useRowField({ ref, value, onChangeText, mask, isPassword });
  const [showIcon, setShowIcon] = useState(false);

  const [seenValue, setSeenValue] = useState(value);
  if (value !== seenValue) {
    setSeenValue(value);
    field.setText(value ?? '');
  }

  return (
    <View style={[styles.line, frame, style]}>
      <TextInput
        underlineColorAndroid="transparent"
        placeholderTextColor={palette.INPUT_COLOR_TEXT_PLACEHOLDER}
        selectionColor={device.os === 'ios' ? palette.INPUT_SELECTION_COLOR : undefined}
        {...textInputProps}
        ref={field.input}
        value={field.text}
        onChangeText={field.change}
        onFocus={() => {
          setShowIcon(true);
          onEnter?.();
        }}
        onBlur={() => {
          setShowIcon(false);
          onLeave?.();
        }}
        secureTextEntry={field.hidePassword}
        editable={editable}
        returnKeyType={returnKeyType}
        autoCorrect={false}
        style={[styles.input, inputStyle]}
      />
      {enableRightButton && showIcon && field.hasButton && (
        <ButtonIcon
          iconName={isPassword ? 'visibility-off' : 'clear'}
          accessibilityLabel={field.buttonLabel}
          size={18}
          dismissKeyboard={false}
          tabIndex={-1}
          onPress={field.pressButton}
          style={isPassword && styles.passwordButton}
        />
      )}
      {rightTitleComponent?.()}
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    paddingLeft: 16,
    paddingRight: 4,
    pointerEvents: 'box-none',
  },
  input: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    textAlign: 'left',
    fontSize: palette.FONT_SIZE_TITLE,
    fontWeight: palette.FONT_WEIGHT_TITLE,
    color: palette.COLOR_TEXT_NORMAL,
    ...typedText,
    padding: 0,
    margin: 0,
  },
  passwordButton: { marginRight: -8 },
});
