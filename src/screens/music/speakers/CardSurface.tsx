import type { ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Blur } from '@/ui/Blur';
import { imgs } from '@/ui/theme';

/** Dark, blurred background of a speaker's card. White text is readable on it in every theme. */
export const CardSurface = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View style={[styles.card, style]}>
    <Image source={imgs().blurImage} style={styles.picture} />
    <Blur tint="dark" />
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden' },
  picture: { position: 'absolute', width: '100%', height: '100%' },
});
