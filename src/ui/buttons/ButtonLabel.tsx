import {
  Keyboard,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { PressArea } from '../press/PressArea';
import { common } from '../theme';

interface ButtonLabelProps {
  title: string;
  /** A plain text before the link. */
  firstTitle?: string;
  onPress?: () => void;
  disable?: boolean;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  firstTitleStyle?: StyleProp<TextStyle>;
}

const palette = common();

/** Horizontal padding of the link. It is smaller beside a `firstTitle`, because the longer text needs the space. */
const PADDING = 24;
const PADDING_BESIDE_TEXT = 8;

/** A text that acts like a link. */
export function ButtonLabel({
  title,
  firstTitle,
  onPress,
  disable = false,
  style,
  titleStyle,
  firstTitleStyle,
}: ButtonLabelProps) {
  const linkStyle = [styles.link, style, disable && styles.disabled, !firstTitle && styles.alone];
  const text = (
    // A link after a `firstTitle` stays on one line. A link on its own may wrap.
    <Text numberOfLines={firstTitle ? 1 : undefined} style={[styles.title, titleStyle]}>
      {title}
    </Text>
  );
  const press = () => {
    Keyboard.dismiss();
    onPress?.();
  };
  return (
    <View style={styles.row}>
      {!!firstTitle && <Text style={[styles.firstTitle, firstTitleStyle]}>{`${firstTitle} `}</Text>}
      {onPress && !disable ? (
        <PressArea feedback="fade" onPress={press} style={linkStyle}>
          {text}
        </PressArea>
      ) : (
        <View
          accessible={disable}
          role={disable ? 'button' : undefined}
          aria-disabled={disable}
          style={linkStyle}
        >
          {text}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  link: { paddingRight: PADDING_BESIDE_TEXT, paddingVertical: 8 },
  // Not `paddingHorizontal`, because the `paddingRight` of `link` would override it.
  alone: { paddingLeft: PADDING, paddingRight: PADDING, flexShrink: 1 },
  disabled: { opacity: 0.8 },
  title: {
    fontSize: palette.FONT_SIZE_CONTENT,
    fontWeight: palette.FONT_WEIGHT_HEADER,
    color: palette.COLOR_TEXT_ACTIVE,
    textAlign: 'center',
  },
  firstTitle: {
    paddingLeft: PADDING_BESIDE_TEXT,
    fontSize: palette.FONT_SIZE_CONTENT,
    fontWeight: palette.FONT_WEIGHT_TITLE,
    color: palette.COLOR_TEXT_ACTIVE,
  },
});
