import { type ReactElement, useDeferredValue, useEffect } from 'react';
import { ActivityIndicator, RefreshControl, SectionList, StyleSheet } from 'react-native';
import { device } from '@/platform/device';
import { usePull } from '@/platform/input/usePull';
import type { Day } from '@/store/selectors/byDay';
import { dashboardStrings } from '@/strings';
import { paddingOverTabBar } from '../bodies/EditorScreen';
import { common } from '../theme';
import { EmptyNote } from './EmptyNote';
import { END_THRESHOLD, useListEnd } from './useListEnd';

interface DayListProps<Entry> {
  log: { data: Day<Entry>[]; loading: boolean; loadMore: boolean; hasFailed: boolean };
  keyOf: (entry: Entry) => string;
  renderDay: (date: string) => ReactElement;
  renderEntry: (entry: Entry) => ReactElement;
  /** Asks for the first page. */
  onRefresh: () => void;
  /** Asks for the page after those that are there. */
  onNext: () => void;
  /** Asks for the first page each time the list opens, not only for an empty one. */
  isAlwaysNew?: boolean;
  emptyText?: string;
}

/** A log that comes page by page, under the days of its entries. A fling to its end brings one page more. */
export function DayList<Entry>({
  log: { data, loading, loadMore, hasFailed },
  keyOf,
  renderDay,
  renderEntry,
  onRefresh,
  onNext,
  isAlwaysNew = false,
  emptyText = dashboardStrings.nodata,
}: DayListProps<Entry>) {
  // A long list would hold up the screen on its way in.
  const isReady = useDeferredValue(true, false);
  const wantsFirst = isReady && (isAlwaysNew || data.length === 0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, as the list opens
  useEffect(() => {
    if (wantsFirst) onRefresh();
  }, [isReady]);
  const end = useListEnd({
    onEnd() {
      // What is on its way brings what another fling asks for.
      if (!loading && !loadMore) onNext();
    },
    isFlingOnly: true,
  });
  const pull = usePull(onRefresh);

  if (!isReady) return null;
  const empty = <EmptyNote text={emptyText} onRetry={hasFailed ? onRefresh : undefined} />;
  const spinner = <ActivityIndicator size="small" color={palette.COLOR_INDICATOR} style={styles.spinner} />;
  return (
    <SectionList
      {...end}
      {...pull}
      testID="day-list"
      sections={data}
      keyExtractor={keyOf}
      renderSectionHeader={({ section }) => renderDay(section.date)}
      renderItem={({ item }) => renderEntry(item)}
      ListHeaderComponent={loading && device.platform === 'web' ? spinner : null}
      ListFooterComponent={loadMore ? spinner : null}
      ListEmptyComponent={loading || loadMore ? null : empty}
      refreshControl={
        <RefreshControl refreshing={loading} onRefresh={onRefresh} tintColor={palette.COLOR_INDICATOR} />
      }
      stickySectionHeadersEnabled={false}
      onEndReachedThreshold={END_THRESHOLD}
      scrollEventThrottle={16}
      initialNumToRender={12}
      maxToRenderPerBatch={4}
      windowSize={5}
      contentContainerStyle={styles.list}
    />
  );
}

const palette = common();

const styles = StyleSheet.create({
  // Lines any longer are hard to follow.
  list: {
    width: '100%',
    maxWidth: 800,
    alignSelf: 'center',
    flexGrow: 1,
    paddingHorizontal: 16,
    paddingTop: 8,
    paddingBottom: paddingOverTabBar,
  },
  spinner: { padding: 12 },
});
