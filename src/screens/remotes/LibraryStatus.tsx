import { ActivityIndicator, StyleSheet } from 'react-native';
import { ButtonLabel } from '@/ui';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { common } from '@/ui/theme';
import type { LibraryResult } from './useCodeLibrary';

/** Replaces the entries of the IR code library: a spinner while they load, or a retry button if there are none. */
export function LibraryStatus({ entries, load }: LibraryResult<unknown>) {
  if (!entries)
    return <ActivityIndicator size="large" color={common().COLOR_INDICATOR} style={styles.busy} />;
  return entries.length === 0 && <ButtonLabel title={emptyStrings.failed} onPress={load} />;
}

const styles = StyleSheet.create({ busy: { flex: 1 } });
