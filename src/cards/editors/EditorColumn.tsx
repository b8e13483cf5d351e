import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Blocks of rows under one another, as wide as the page around them. */
export const EditorColumn = ({ children }: { children: ReactNode }) => (
  <View style={styles.column}>{children}</View>
);

const styles = StyleSheet.create({ column: { width: '100%', gap: 16 } });
