import type { ReactNode } from 'react';
import {
  type ColorValue,
  Keyboard,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { PressArea } from '../press/PressArea';
import { common } from '../theme';

interface SingleTabViewProps {
  tabLabel?: string;
  labelColor?: ColorValue;
  separatorColor?: ColorValue;
  tabBarUnderlineColor?: ColorValue;
  styleContent?: StyleProp<ViewStyle>;
  /** Whether a tap outside the controls closes the keyboard. */
  dismissKeyboard?: boolean;
  onPressLabel?: () => void;
  children?: ReactNode;
}

const palette = common();

/** A page with a heading that looks like a tab of a `TabView`. */
export function SingleTabView({
  tabLabel,
  labelColor = palette.TABVIEW_ACTIVE_TEXT_COLOR,
  separatorColor = palette.TABVIEW_SEPARATOR_COLOR,
  tabBarUnderlineColor = palette.TABVIEW_UNDERLINE_COLOR,
  styleContent,
  dismissKeyboard = false,
  onPressLabel,
  children,
}: SingleTabViewProps) {
  const label = !!tabLabel && <Text style={[styles.label, { color: labelColor }]}>{tabLabel}</Text>;
  const content = (
    <>
      <View style={[styles.header, { borderBottomColor: separatorColor }]}>
        <View>
          {onPressLabel && !dismissKeyboard ? (
            <PressArea onPress={onPressLabel} style={styles.labelArea}>
              {label}
            </PressArea>
          ) : (
            <View style={styles.labelArea}>{label}</View>
          )}
          {!!tabLabel && <View style={[styles.underline, { backgroundColor: tabBarUnderlineColor }]} />}
        </View>
      </View>
      <View style={[styles.body, styleContent]}>{children}</View>
    </>
  );
  if (!dismissKeyboard) return <View style={styles.page}>{content}</View>;
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={Keyboard.dismiss}
      style={[styles.page, styles.plain]}
    >
      {content}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  plain: { cursor: 'auto' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 68,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
  },
  // Larger than the label. Otherwise it would cut off the marks of Vietnamese capitals, and its round corners the first
  // and last letter.
  labelArea: { margin: -8, padding: 8, borderRadius: 12, overflow: 'hidden' },
  label: { fontSize: palette.FONT_SIZE_CONTENT, fontWeight: palette.FONT_WEIGHT_HEADER },
  underline: { height: 3, marginBottom: -0.5 },
  body: { flex: 1, paddingTop: 3 },
});
