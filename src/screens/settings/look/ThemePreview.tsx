import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui';
import { getPalette } from '@/ui/theme/common';

/** Preview of a theme, with a device that is on beside one that is off. */
export function ThemePreview({ isLight }: { isLight: boolean }) {
  const palette = getPalette(isLight);
  return (
    <LinearGradient
      start={{ x: 0, y: 0 }}
      end={{ x: 0.5, y: 1 }}
      colors={[palette.BACKGROUND_GRADIENT1, palette.BACKGROUND_GRADIENT2]}
      style={styles.screen}
    >
      <View style={[styles.tile, { backgroundColor: palette.DEVICE_BACKGROUND_COLOR_ACTIVE }]}>
        <Icon name="ic-zw-down-light" size={20} color={palette.DEVICE_ICON_COLOR_ACTIVE} />
      </View>
      <View style={[styles.tile, { backgroundColor: palette.DEVICE_BACKGROUND_COLOR_INACTIVE }]}>
        <Icon name="ic-zw-down-light" size={20} color={palette.DEVICE_ICON_COLOR_INACTIVE} />
      </View>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  screen: {
    flexDirection: 'row',
    gap: 8,
    padding: 10,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.4)',
    borderRadius: 8,
    overflow: 'hidden',
  },
  tile: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 6 },
});
