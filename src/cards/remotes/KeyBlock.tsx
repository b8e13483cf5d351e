import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

export interface AreaSize {
  width: number;
  height: number;
}

/** Passes its size to `children`, which therefore appear only after the first layout. */
export function MeasuredArea({ children }: { children: (size: AreaSize) => ReactNode }) {
  const [size, setSize] = useState<AreaSize>();
  return (
    <View style={styles.area} onLayout={({ nativeEvent: { layout } }) => setSize(layout)}>
      {!!size?.height && children(size)}
    </View>
  );
}

/** Returns the scale at which a block of keys fits into its area, at most 1. */
export const getFittingScale = ({ width, height }: AreaSize, fullSize: AreaSize): number =>
  Math.min(1, width / fullSize.width, height / fullSize.height);

interface KeyBlockProps {
  width: number;
  scale: number;
  children: ReactNode;
}

/** Centres the keys of a remote in their area and scales them as a whole. */
export const KeyBlock = ({ width, scale, children }: KeyBlockProps) => (
  <View style={styles.middle}>
    <View style={{ width, transform: [{ scale }] }}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
