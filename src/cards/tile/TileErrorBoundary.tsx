import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { UNKNOWN_ICON } from '@/devices/vocabulary';
import { ErrorBoundary } from '@/ui/ErrorBoundary';
import { Icon } from '@/ui/Icon';
import { common } from '@/ui/theme';

interface TileErrorBoundaryProps {
  width: number;
  children: ReactNode;
}

/** Error boundary of a tile. If the tile throws, only the tile is replaced, not the whole screen. */
export const TileErrorBoundary = ({ width, children }: TileErrorBoundaryProps) => (
  <ErrorBoundary
    fallback={
      <View style={[styles.tile, { width, height: width }]}>
        <Icon name={UNKNOWN_ICON} size={width / 3} color={palette.DEVICE_ICON_COLOR_INACTIVE} />
      </View>
    }
  >
    {children}
  </ErrorBoundary>
);

const palette = common();

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: palette.DEVICE_BACKGROUND_COLOR_INACTIVE,
  },
});
