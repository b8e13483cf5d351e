import { memo } from 'react';
import {
  type ColorValue,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { getAndroidTextOffset } from '../fonts';
import { Icon } from '../Icon';
import { common } from '../theme';

interface CheckboxProps {
  isCheck?: boolean;
  /** Called with the new state. The box itself only changes when `isCheck` does. */
  onChange?: (event: { checked: boolean }) => void;
  title?: string;
  /** Underlined text after the title. */
  title2?: string;
  /** Called when the title is pressed. Without it the press toggles the box. */
  onPressTitle?: () => void;
  onLongPress?: () => void;
  delayLongPress?: number;
  width?: number;
  activeColor?: ColorValue;
  inActiveColor?: ColorValue;
  titleColor?: ColorValue;
  titleStyle?: StyleProp<TextStyle>;
  checkboxStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

const palette = common();

export const Checkbox = memo(function Checkbox({
  isCheck = false,
  onChange,
  title,
  title2,
  onPressTitle,
  onLongPress,
  delayLongPress = 8000,
  width = 17,
  activeColor = palette.CHECKBOX_ACTIVE_COLOR,
  inActiveColor = palette.CHECKBOX_INACTIVE_COLOR,
  titleColor = palette.COLOR_TEXT_NORMAL,
  titleStyle,
  checkboxStyle,
  style,
}: CheckboxProps) {
  const change = () => onChange?.({ checked: !isCheck });
  return (
    <View style={[styles.line, style]}>
      <Pressable
        role="checkbox"
        aria-checked={isCheck}
        accessibilityLabel={title && [title, title2].filter(Boolean).join('')}
        hitSlop={4}
        onPress={change}
        onLongPress={onLongPress}
        delayLongPress={delayLongPress}
        style={[
          styles.box,
          // The border keeps its colour, because the fill of a ticked box is hard to see on a dark screen.
          { borderColor: inActiveColor },
          isCheck && { backgroundColor: activeColor },
          checkboxStyle,
          { width, height: width },
        ]}
      >
        {isCheck && <Icon name="check" size={width - 3} color="#fff" />}
      </Pressable>
      {!!title && (
        <Pressable
          role={onPressTitle ? 'link' : undefined}
          tabIndex={onPressTitle ? 0 : -1}
          onPress={onPressTitle ?? change}
          onLongPress={onLongPress}
          delayLongPress={delayLongPress}
          style={styles.titleArea}
        >
          <Text style={[styles.title, titleStyle, { color: titleColor }]}>
            {title}
            {!!title2 && <Text style={styles.underlined}>{title2}</Text>}
          </Text>
        </Pressable>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', paddingBottom: 8 },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 3,
    borderWidth: 1.2,
    marginRight: 16,
  },
  titleArea: { flexShrink: 1 },
  title: {
    marginLeft: 2,
    marginBottom: getAndroidTextOffset(4) || 2,
    fontSize: palette.FONT_SIZE_SMALL,
    fontWeight: palette.FONT_WEIGHT_TITLE,
  },
  underlined: { textDecorationLine: 'underline' },
});
