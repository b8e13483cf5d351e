import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { KeyBoardScroll, tabBarPadding } from '@/ui';

/** A scrollable page of rows, for one of several tabs. */
export const TabPage = ({ children }: { tabLabel: string; children?: ReactNode }) => (
  <KeyBoardScroll keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
    {children}
  </KeyBoardScroll>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 16, padding: 16, paddingBottom: tabBarPadding },
});
