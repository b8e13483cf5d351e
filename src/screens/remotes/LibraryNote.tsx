import { ActivityIndicator, StyleSheet } from 'react-native';
import { EmptyNote } from '@/ui/lists/EmptyNote';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { common } from '@/ui/theme';

/** What stands in place of the library's entries until they come, or when none do. */
export function LibraryNote({ entries }: { entries?: readonly unknown[] }) {
  if (!entries)
    return <ActivityIndicator size="large" color={common().COLOR_INDICATOR} style={styles.busy} />;
  return entries.length === 0 && <EmptyNote text={emptyStrings.library} />;
}

const styles = StyleSheet.create({ busy: { flex: 1 } });
