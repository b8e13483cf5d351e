/*
 * Draws one row from left to right: a title with an optional note below it, optional content, and
 * an optional arrow. The content is built once and then wrapped in either a pressable area or a
 * plain view, depending on whether the row has a press handler. Both wrappers get the same style,
 * so the two kinds of row line up in a list.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/ui';
import { insetFocusRing } from '@/ui/press/focusRing';
import { PressArea } from '@/ui/press/PressArea';
import { colours } from './colours';

interface ListRowProps {
  title: string;
  /** A second line below the title. */
  detail?: string;
  /** Content at the right end: a text, or any other element. */
  value?: ReactNode;
  isBold?: boolean;
  isIndented?: boolean;
  /** Shows an arrow, for rows that open another screen. */
  hasArrow?: boolean;
  /**
   * Without it the row is a plain View that doesn't react to presses, as for the floors in the
   * room picker.
   */
  onPress?: () => void;
}

export function ListRow({
  title,
  detail,
  value,
  isBold = false,
  isIndented = false,
  hasArrow = false,
  onPress,
}: ListRowProps) {
  // Strings and numbers are wrapped in Text, because React Native can't draw bare text inside a
  // View. The check is on the type, so a value of 0 is still shown. The `!!detail` test keeps an
  // empty string from becoming such bare text. The title column may shrink only when there is no
  // value. Otherwise the value shrinks and wraps instead.
  const content = (
    <>
      <View style={[styles.texts, value === undefined && styles.long]}>
        <Text style={[styles.title, isBold && styles.bold]}>{title}</Text>
        {!!detail && <Text style={styles.note}>{detail}</Text>}
      </View>
      {typeof value === 'string' || typeof value === 'number' ? (
        <Text style={[styles.note, styles.value]}>{value}</Text>
      ) : (
        value
      )}
      {hasArrow && <Icon name="chevron-right" size={22} color={colours.note} />}
    </>
  );
  const rowStyle = [styles.row, isIndented && styles.indented];
  return onPress ? (
    <PressArea onPress={onPress} style={rowStyle}>
      {content}
    </PressArea>
  ) : (
    <View style={rowStyle}>{content}</View>
  );
}

/**
 * The row has a minimum height rather than a fixed one, so wrapped titles can make it taller.
 * `paddingLeft: 32` wins over the horizontal padding of 16 on the left side only.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 50,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colours.line,
    backgroundColor: colours.page,
    ...insetFocusRing,
  },
  indented: { paddingLeft: 32 },
  texts: { flexGrow: 1 },
  long: { flexShrink: 1 },
  title: { color: colours.text, fontSize: 16 },
  bold: { fontWeight: 'bold' },
  note: { color: colours.note, fontSize: 14 },
  value: { flexShrink: 1, textAlign: 'right' },
});
