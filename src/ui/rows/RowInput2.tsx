import { type ReactNode, type Ref, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
} from 'react-native';
import { ButtonIcon } from '../buttons';
import { inputTextStyle } from '../fonts';
import { getReturnKeyProps } from '../inputs/getReturnKeyProps';
import { secretAutoComplete } from '../inputs/secretAutoComplete';
import { selectionColor } from '../inputs/selectionColor';
import { common } from '../theme';
import { type RowGeometry, splitGeometryProps } from './rowGeometry';
import { type RowFieldHandle, useRowField } from './useRowField';

interface RowInput2Props
  extends RowGeometry,
    Omit<TextInputProps, keyof RowGeometry | 'ref' | 'value' | 'onFocus' | 'onBlur'> {
  ref?: Ref<RowFieldHandle>;
  value?: string;
  /** Returns the text to show, given the typed text and the previous one. */
  mask?: (typed: string, before: string) => string;
  typeInput?: 'normal' | 'password';
  onFocus?: () => void;
  onBlur?: () => void;
  inputStyle?: StyleProp<TextStyle>;
  /** Whether to show the button that clears the text or shows the password. */
  enableRightButton?: boolean;
  /** Rendered after the field, at the right end. */
  rightTitleComponent?: () => ReactNode;
  borderRadiusNumber?: number;
}

const palette = common();

/** A row that is one large text field. It keeps the typed text until `value` changes. */
export function RowInput2({ borderRadiusNumber, ...props }: RowInput2Props) {
  const { frame, rest } = splitGeometryProps(props, borderRadiusNumber);
  const {
    ref,
    value,
    onChangeText,
    mask,
    returnKeyType = 'next',
    typeInput = 'normal',
    editable = true,
    onFocus,
    onBlur,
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
        selectionColor={selectionColor}
        autoComplete={isPassword ? secretAutoComplete : undefined}
        {...textInputProps}
        ref={field.input}
        value={field.text}
        onChangeText={field.change}
        onFocus={() => {
          setShowIcon(true);
          onFocus?.();
        }}
        onBlur={() => {
          setShowIcon(false);
          onBlur?.();
        }}
        secureTextEntry={field.hidePassword}
        editable={editable}
        {...getReturnKeyProps(returnKeyType)}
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
    ...inputTextStyle,
    padding: 0,
    margin: 0,
  },
  passwordButton: { marginRight: -8 },
});
