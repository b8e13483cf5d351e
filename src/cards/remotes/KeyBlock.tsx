import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

export interface AreaSize {
  width: number;
  height: number;
}

/** Gives what it shows the size that there is for it, so the content comes with the first layout. */
export function MeasuredArea({ children }: { children: (size: AreaSize) => ReactNode }) {
  const [size, setSize] = useState<AreaSize>();
  return (
    <View style={styles.area} onLayout={({ nativeEvent: { layout } }) => setSize(layout)}>
      {!!size?.height && children(size)}
    </View>
  );
}

/** How much a block of keys shrinks where it would need more room than there is. */
export const scaleToFit = ({ width, height }: AreaSize, needs: AreaSize): number =>
  Math.min(1, width / needs.width, height / needs.height);

interface KeyBlockProps {
  width: number;
  scale: number;
  children: ReactNode;
}

/** The keys of a remote in the middle of their area, drawn smaller as a whole. */
export const KeyBlock = ({ width, scale, children }: KeyBlockProps) => (
  <View style={styles.middle}>
    <View style={{ width, transform: [{ scale }] }}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
