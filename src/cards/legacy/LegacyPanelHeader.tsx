/*
 * Shows a panel's icon, which turns if `turning` is given, or a spinner in its place while
 * `loading` is set.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';
import { Turning } from '@/platform/views/Turning';
import { Icon } from '@/ui/Icon';
import { common } from '@/ui/theme';

interface LegacyPanelHeaderProps {
  iconName: string;
  loading?: boolean;
  turning?: { speed: number; periodMs: number };
}

const SIZE = 36;
const palette = common();

/** A panel's glyph, or a spinner while the device is waited for. */
export const LegacyPanelHeader = ({ iconName, loading = false, turning }: LegacyPanelHeaderProps) =>
  loading ? (
    <ActivityIndicator size="small" color="#fff" style={styles.spinner} />
  ) : (
    <Turning speed={0} {...turning} size={SIZE}>
      <Icon name={iconName} size={SIZE} color={palette.BACKGROUND_COLOR_CARD} />
    </Turning>
  );

/**
 * Gives the spinner the same 36 by 36 box as the icon, so the panel's layout doesn't shift when
 * one replaces the other.
 */
const styles = StyleSheet.create({ spinner: { width: SIZE, height: SIZE } });
