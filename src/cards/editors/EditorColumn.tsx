import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Full-width column for the blocks of an editor. */
export const EditorColumn = ({ children }: { children: ReactNode }) => (
  <View style={styles.column}>{children}</View>
);

const styles = StyleSheet.create({ column: { width: '100%', gap: 16 } });
