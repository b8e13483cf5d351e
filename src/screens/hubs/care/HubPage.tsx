/*
 * Scrolls the content of a hub tab, with extra room at the bottom for the tab bar.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { tabBarPadding } from '@/ui';

export const HubPage = ({ children }: { children: ReactNode }) => (
  <ScrollView contentContainerStyle={styles.page}>{children}</ScrollView>
);

const styles = StyleSheet.create({ page: { gap: 16, padding: 16, paddingBottom: tabBarPadding } });
