import { Children, type ReactNode, useDeferredValue } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isTablet, tabbarHeightContain } from '@/ui/layout';

/** Content of a settings tab. Its rows are rendered after the rest of the screen, which then appears sooner. */
export function SettingPage({ children }: { children: ReactNode }) {
  const isReady = useDeferredValue(true, false);
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
      {isReady && children}
    </ScrollView>
  );
}

/** Card with rows that belong together. */
export const SettingGroup = ({ children }: { children: ReactNode }) =>
  Children.toArray(children).length > 0 && <View style={styles.group}>{children}</View>;

const styles = StyleSheet.create({
  page: { gap: 16, padding: 16, paddingBottom: isTablet ? 16 : tabbarHeightContain + 16 },
  group: { borderRadius: 10, overflow: 'hidden' },
});
