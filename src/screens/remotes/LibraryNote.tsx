import { ActivityIndicator, StyleSheet } from 'react-native';
import { ButtonLabel } from '@/ui';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { common } from '@/ui/theme';
import type { LibraryAnswer } from './useCodeLibrary';

/** What stands in place of the library's entries until they come, or when none do. */
export function LibraryNote({ entries, load }: LibraryAnswer<unknown>) {
  if (!entries)
    return <ActivityIndicator size="large" color={common().COLOR_INDICATOR} style={styles.busy} />;
  return entries.length === 0 && <ButtonLabel title={emptyStrings.failed} onPress={load} />;
}

const styles = StyleSheet.create({ busy: { flex: 1 } });
