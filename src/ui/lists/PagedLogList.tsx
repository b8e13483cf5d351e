import { type ReactElement, useDeferredValue, useEffect } from 'react';
import { ActivityIndicator, RefreshControl, SectionList, StyleSheet } from 'react-native';
import { device } from '@/platform/device';
import { usePullToRefresh } from '@/platform/input/usePullToRefresh';
import type { DayGroup } from '@/store/selectors/groupByDay';
import { dashboardStrings } from '@/strings';
import { tabBarPadding } from '../bodies/EditorScreen';
import { common } from '../theme';
import { EmptyListMessage } from './EmptyListMessage';
import { END_THRESHOLD, useEndReached } from './useEndReached';

interface PagedLogListProps<Entry> {
  log: { data: DayGroup<Entry>[]; loading: boolean; loadMore: boolean; hasFailed: boolean };
  keyOf: (entry: Entry) => string;
  renderDay: (date: string) => ReactElement;
  renderEntry: (entry: Entry) => ReactElement;
  /** Called to load the first page, also each time the list opens. */
  onRefresh: () => void;
  /** Called to load the next page. */
  onNext: () => void;
  emptyText?: string;
}

/** A log, grouped by day. Flinging the list to its end loads one more page. */
export function PagedLogList<Entry>({
  log: { data, loading, loadMore, hasFailed },
  keyOf,
  renderDay,
  renderEntry,
  onRefresh,
  onNext,
  emptyText = dashboardStrings.nodata,
}: PagedLogListProps<Entry>) {
  // Renders the list a moment later than the screen, because a long list would delay the screen's transition.
  const isReady = useDeferredValue(true, false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only once, when the list opens
  useEffect(() => {
    if (isReady) onRefresh();
  }, [isReady]);
  const endReachedProps = useEndReached({
    onEnd() {
      // A request that is still running already loads the next entries.
      if (!loading && !loadMore) onNext();
    },
    isFlingOnly: true,
  });
  const pullToRefreshProps = usePullToRefresh(onRefresh);

  if (!isReady) return null;
  const empty = <EmptyListMessage text={emptyText} onRetry={hasFailed ? onRefresh : undefined} />;
  const spinner = <ActivityIndicator size="small" color={palette.COLOR_INDICATOR} style={styles.spinner} />;
  return (
    <SectionList
      {...endReachedProps}
      {...pullToRefreshProps}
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
  // Has a maximum width, because longer lines would be hard to read.
  list: {
    width: '100%',
    maxWidth: 800,
    alignSelf: 'center',
    flexGrow: 1,
    paddingHorizontal: 16,
    paddingTop: 8,
    paddingBottom: tabBarPadding,
  },
  spinner: { padding: 12 },
});
