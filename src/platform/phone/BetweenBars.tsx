import { Platform, StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import type { BetweenBarsProps } from './BetweenBars.types';

/** Android draws the app below its status and navigation bars, too. On iPhones each view leaves its own room. */
export const BetweenBars = ({ children }: BetweenBarsProps) =>
  Platform.OS === 'android' ? (
    <SafeAreaProvider initialMetrics={initialWindowMetrics} style={styles.bars}>
      <SafeAreaView style={styles.full}>{children}</SafeAreaView>
    </SafeAreaProvider>
  ) : (
    <View style={styles.full}>{children}</View>
  );

const { top, right, bottom, left } = (Platform.OS === 'android' && initialWindowMetrics?.insets) || {
  top: 0,
  right: 0,
  bottom: 0,
  left: 0,
};

/** Phones and tablets keep the window that an app starts with. */
export const fittingWidths = { min: 0, max: Number.POSITIVE_INFINITY };

/** What the bars take of the window. */
export const barsSize = { width: left + right, height: top + bottom };

const styles = StyleSheet.create({ full: { flex: 1 }, bars: { backgroundColor: 'black' } });
