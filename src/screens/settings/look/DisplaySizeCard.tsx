import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { DisplaySizeKey } from '@/store/displaySizes';
import { common } from '@/ui/theme';
import { DisplaySizeStepper } from './DisplaySizeStepper';

interface DisplaySizeCardProps {
  title: string;
  level: DisplaySizeKey;
  onChange: (level: DisplaySizeKey) => void;
  /** Preview of the selected level. */
  children: ReactNode;
}

export const DisplaySizeCard = ({ title, level, onChange, children }: DisplaySizeCardProps) => (
  <View style={styles.card}>
    <Text role="heading" numberOfLines={1} style={styles.title}>
      {title}
    </Text>
    <View style={styles.preview}>{children}</View>
    <View style={styles.separator} />
    <DisplaySizeStepper label={title} level={level} onChange={onChange} />
  </View>
);

const palette = common();

const styles = StyleSheet.create({
  card: {
    minHeight: 280,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: palette.CARD_BACKGROUND_COLOR,
  },
  title: {
    paddingHorizontal: 16,
    lineHeight: 36,
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_TITLE,
  },
  preview: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 8,
    overflow: 'hidden',
  },
  separator: { height: 1, backgroundColor: palette.TABVIEW_SEPARATOR_COLOR },
});
