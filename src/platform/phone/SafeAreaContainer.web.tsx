import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { SafeAreaContainerProps, WindowSize } from './SafeAreaContainer.types';

const startWidth = window.innerWidth;
/**
 * Whether the layout still fits the window. Much of the layout is calculated once at start, so it adapts only to small
 * changes.
 */
export const matchesStartSize = ({ width }: WindowSize): boolean =>
  width >= 0.85 * startWidth && width <= 1.25 * startWidth;

/**
 * Makes the app as wide as the window. If the window has become much wider or narrower, the app keeps its first width:
 * it is centred in a wider window, and scrolls in a narrower one.
 */
export function SafeAreaContainer({ children }: SafeAreaContainerProps) {
  const fits = matchesStartSize(useWindowDimensions());
  return (
    <View style={styles.window}>
      <View style={[styles.app, { width: fits ? '100%' : startWidth }]}>{children}</View>
    </View>
  );
}

/** A web page has no system bars to leave room for. */
export const systemBarsSize = { width: 0, height: 0 };

const styles = StyleSheet.create({
  window: { flex: 1, overflowX: 'auto', overflowY: 'clip' } as object,
  app: { flex: 1, marginHorizontal: 'auto', overflow: 'clip' as 'hidden' },
});
