import { StyleSheet, View } from 'react-native';
import { common } from '@/ui/theme';
import { uiStrings } from '@/ui/uiStrings';
import { PulsingView } from './PulsingView';

interface SkeletonTilesProps {
  count: number;
  columns: number;
  width: number;
  height: number;
  gap: number;
}

/** Pulsing placeholders for content that is still loading. */
export const SkeletonTiles = ({ count, columns, width, height, gap }: SkeletonTilesProps) => (
  <View accessible role="progressbar" aria-label={uiStrings.loading}>
    <PulsingView>
      <View style={[styles.shapes, { gap, width: columns * (width + gap) - gap }]}>
        {Array.from({ length: count }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the placeholders are all the same
          <View key={index} style={[styles.shape, { width, height }]} />
        ))}
      </View>
    </PulsingView>
  </View>
);

const styles = StyleSheet.create({
  shapes: { flexDirection: 'row', flexWrap: 'wrap' },
  shape: { borderRadius: 10, backgroundColor: common().DEVICE_BACKGROUND_COLOR_INACTIVE },
});
