/*
 * Draws the glyph at the top of a panel inside an animated view, so that a caller's style can move
 * it, or a spinner in its place while loading.
 */
import { ActivityIndicator, Animated, StyleSheet } from 'react-native';
import type { AnimatedViewStyle } from '@/ui/animation';
import { Icon } from '@/ui/Icon';
import { common } from '@/ui/theme';

interface LegacyPanelHeaderProps {
  iconName: string;
  loading?: boolean;
  style?: AnimatedViewStyle;
}

const SIZE = 36;
const palette = common();

/** A panel's glyph, or a spinner while the device is waited for. */
export const LegacyPanelHeader = ({ iconName, loading = false, style }: LegacyPanelHeaderProps) =>
  loading ? (
    <ActivityIndicator size="small" color="#fff" style={styles.spinner} />
  ) : (
    <Animated.View style={style}>
      <Icon name={iconName} size={SIZE} color={palette.BACKGROUND_COLOR_CARD} />
    </Animated.View>
  );

/**
 * The spinner's box is as large as the glyph, so the header keeps its height when one replaces the
 * other.
 */
const styles = StyleSheet.create({ spinner: { width: SIZE, height: SIZE } });
