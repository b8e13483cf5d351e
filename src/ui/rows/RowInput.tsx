import { type ReactNode, type Ref, useState } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
} from 'react-native';
import { fontScale } from '@/platform/views/fontScale';
import { ButtonIcon } from '../buttons';
import { inputTextStyle } from '../fonts';
import { getReturnKeyProps } from '../inputs/getReturnKeyProps';
import { secretAutoComplete } from '../inputs/secretAutoComplete';
import { selectionColor } from '../inputs/selectionColor';
import { common } from '../theme';
import { textScale } from '../theme/textScale';
import { type RowGeometry, splitGeometryProps } from './rowGeometry';
import { type RowFieldHandle, useRowField } from './useRowField';

export interface RowInputProps
  extends RowGeometry,
    Omit<TextInputProps, keyof RowGeometry | 'ref' | 'value' | 'onPress'> {
  ref?: Ref<RowFieldHandle>;
  leftTitle?: string;
  titleLeftColor?: ColorValue;
  leftTitleStyle?: StyleProp<TextStyle>;
  /** Replaces the whole left part. */
  leftTitleComponent?: () => ReactNode;
  /** Flex value of the left part. The right part has its inverse. False makes the left part as wide as its title. */
  leftRightRatio?: number | false;
  value?: string;
  typeInput?: 'normal' | 'password';
}

const palette = common();

/** A row with a title and a text field. Each re-render by the parent sets the text back to `value`. */
export function RowInput(props: RowInputProps) {
  const { frame, height, rest } = splitGeometryProps(props);
  const {
    ref,
    leftTitle,
    titleLeftColor = palette.COLOR_TEXT_NORMAL,
    leftTitleStyle,
    leftTitleComponent,
    leftRightRatio = 5 / 7,
    value,
    onChangeText,
    returnKeyType = 'next',
    typeInput = 'normal',
    editable = true,
    style,
    ...textInputProps
  } = rest;
  const grows = textScale > 1 && props.height === undefined;
  const flexRatio = grows ? false : leftRightRatio;
  const isPassword = typeInput === 'password';
  const field = useRowField({ ref, value, onChangeText, isPassword });

  const [seenProps, setSeenProps] = useState(props);
  if (props !== seenProps) {
    setSeenProps(props);
    if (value !== undefined && value !== field.text) field.setText(value);
  }

  return (
    <View style={[styles.line, frame, grows && [styles.grows, { minHeight: height }], style]}>
      {leftTitleComponent ? (
        leftTitleComponent()
      ) : (
        <View style={flexRatio ? { flex: flexRatio } : undefined}>
          {!!leftTitle && (
            <Text numberOfLines={1} style={[styles.title, { color: titleLeftColor }, leftTitleStyle]}>
              {leftTitle}
            </Text>
          )}
        </View>
      )}
      <View
        style={[
          styles.rightBlock,
          grows ? styles.roomy : { flex: flexRatio ? 1 / flexRatio : 1 },
          grows && rest.inputMode === 'email' && styles.ownLine,
        ]}
      >
        <TextInput
          accessibilityLabel={leftTitle}
          autoComplete={isPassword ? secretAutoComplete : undefined}
          {...textInputProps}
          ref={field.input}
          value={field.text}
          onChangeText={field.change}
          secureTextEntry={field.hidePassword}
          editable={editable}
          {...getReturnKeyProps(returnKeyType)}
          autoCorrect={false}
          underlineColorAndroid="transparent"
          placeholderTextColor={palette.INPUT_COLOR_TEXT_PLACEHOLDER}
          selectionColor={selectionColor}
          style={styles.input}
        />
        {editable && field.hasButton && (
          <ButtonIcon
            iconName={isPassword ? 'visibility' : 'clear'}
            accessibilityLabel={field.buttonLabel}
            size={18}
            dismissKeyboard={false}
            onPress={field.pressButton}
            style={styles.button}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    overflow: 'hidden',
    paddingHorizontal: 16,
  },
  // A field without enough room beside its title goes below it.
  grows: { height: 'auto', paddingVertical: 4, flexWrap: 'wrap', alignContent: 'center' },
  roomy: { flexGrow: 1, flexBasis: 9.5 * palette.FONT_SIZE_TITLE * fontScale, minHeight: 44 },
  // Email addresses need the whole width.
  ownLine: { flexBasis: '100%' },
  title: { fontSize: palette.FONT_SIZE_TITLE, fontWeight: palette.FONT_WEIGHT_TITLE },
  rightBlock: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  input: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    textAlign: 'right',
    fontSize: palette.FONT_SIZE_TITLE,
    fontWeight: palette.FONT_WEIGHT_TITLE,
    color: palette.COLOR_TEXT_NORMAL,
    ...inputTextStyle,
    paddingLeft: 16,
  },
  button: { marginRight: -8 },
});
