import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet, Text, View } from 'react-native';
import { common } from '@/ui/theme';

const palette = common();

interface PanelColumnProps {
  /** Whether to show the icon and the line of text. */
  showHeader?: boolean;
  /** Icon at the top. */
  header: ReactNode;
  /** The device's status, shown below the icon. */
  title?: string;
  color?: ColorValue;
  children: ReactNode;
}

/** Layout of a panel: an icon and a line of text above one tall control. */
export const PanelColumn = ({
  showHeader = true,
  header,
  title,
  color = palette.BACKGROUND_COLOR_CARD,
  children,
}: PanelColumnProps) => (
  <View style={styles.column}>
    {showHeader && (
      <>
        {header}
        <Text role="status" numberOfLines={1} style={[styles.title, { color }]}>
          {title}
        </Text>
      </>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center', pointerEvents: 'box-none' },
  title: {
    marginTop: 8,
    marginBottom: 20,
    fontSize: palette.FONT_SIZE_TITLE,
    fontWeight: palette.FONT_WEIGHT_TITLE,
  },
});
