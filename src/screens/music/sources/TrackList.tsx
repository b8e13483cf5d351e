import { RefreshControl, StyleSheet, Text } from 'react-native';
import { speakerStrings } from '@/strings';
import { FlatlistNormal } from '@/ui';
import { Icon } from '@/ui/Icon';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { TrackName } from '../TrackName';
import { usePlayerInset } from './usePlayerInset';

interface Track {
  title: string;
  artist?: string;
}

interface TrackListProps {
  tracks: readonly Track[];
  /** Called with the track's index. */
  onPlay: (index: number) => void;
  isLoading: boolean;
  onRefresh: () => void;
  /** Whether loading has failed. An empty list then offers to retry. */
  hasFailed?: boolean;
  /** Text of an empty list. */
  emptyText: string;
}

/** List of tracks. A tap plays one. */
export const TrackList = ({
  tracks,
  onPlay,
  isLoading,
  onRefresh,
  hasFailed = false,
  emptyText,
}: TrackListProps) => (
  <FlatlistNormal
    data={tracks}
    keyExtractor={(_, index) => `index_${index}`}
    renderItem={({ item, index }) => <TrackRow {...item} index={index} onPress={() => onPlay(index)} />}
    ListEmptyComponent={
      isLoading ? null : <EmptyListMessage text={emptyText} onRetry={hasFailed ? onRefresh : undefined} />
    }
    refreshControl={
      <RefreshControl refreshing={isLoading} onRefresh={onRefresh} tintColor={palette.COLOR_INDICATOR} />
    }
    contentContainerStyle={{ paddingTop: 8, paddingBottom: usePlayerInset() }}
  />
);

const TrackRow = ({ title, artist, index, onPress }: Track & { index: number; onPress: () => void }) => (
  <PressArea onPress={onPress} style={styles.row}>
    <Text style={styles.number}>{index + 1}</Text>
    <TrackName title={title} subtitle={artist || speakerStrings.unknow} />
    <Icon name="play-arrow" size={24} color={palette.COLOR_ICON_NORMAL} />
  </PressArea>
);

const palette = common();

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 8 },
  number: {
    minWidth: 24,
    textAlign: 'center',
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_CONTENT,
  },
});
