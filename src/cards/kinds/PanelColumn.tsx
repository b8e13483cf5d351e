import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { common } from '@/ui/theme';

const palette = common();

/** The size of what a panel's finger moves on. */
export const PANEL_WIDTH = 124;
export const PANEL_HEIGHT = 315;

interface PanelColumnProps {
  /** The glyph at the top. */
  header: ReactNode;
  /** How the device is, under the glyph. */
  title?: string;
  children: ReactNode;
}

/** A glyph and a line of text over one tall control. */
export const PanelColumn = ({ header, title, children }: PanelColumnProps) => (
  <View style={styles.column}>
    {header}
    <Text role="status" numberOfLines={1} style={styles.title}>
      {title}
    </Text>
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
    color: palette.BACKGROUND_COLOR_CARD,
  },
});
