import { StyleSheet, View } from 'react-native';
import type { BetweenBarsProps } from './BetweenBars.types';

export const BetweenBars = ({ children }: BetweenBarsProps) => <View style={styles.full}>{children}</View>;

/** A page has its window to itself. */
export const barsSize = { width: 0, height: 0 };

const styles = StyleSheet.create({ full: { flex: 1 } });
