import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { common } from '@/ui/theme';

interface TitledCardProps {
  cardTitle?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A card with its title in a strip at the top. */
export const TitledCard = ({ cardTitle = 'Card title', style, children }: TitledCardProps) => (
  <View style={[styles.card, style]}>
    <View style={styles.strip}>
      <Text role="heading" numberOfLines={1} style={styles.title}>
        {cardTitle}
      </Text>
    </View>
    {children}
  </View>
);

const palette = common();

const styles = StyleSheet.create({
  card: { borderRadius: 8, overflow: 'hidden', backgroundColor: palette.CARD_BACKGROUND_COLOR },
  strip: {
    height: 36,
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  title: { color: 'white', fontSize: palette.FONT_SIZE_TITLE },
});
