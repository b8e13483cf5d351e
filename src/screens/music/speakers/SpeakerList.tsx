/*
 * Shows a card for each speaker the selector returns, or a message if there is none. The list owns
 * the single choice sheet: cards and their follower rows fill it through `choose`, and the screen
 * draws it as an overlay above the list.
 */
import { FlatList, StyleSheet } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { getListSpeakerFullState } from '@/store/selectors/speakerSelectors';
import { speakerStrings } from '@/strings';
import { EditorScreen } from '@/ui';
import { renderLockableScrollView } from '@/ui/drag/LockableScrollView';
import { isTablet } from '@/ui/layout';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { useChoiceSheet } from '@/ui/sheets/useChoiceSheet';
import { usePlayerInset } from '../sources/usePlayerInset';
import { SpeakerCard } from './SpeakerCard';

/** List of the home's speakers. The speakers of a group share the card of the speaker that leads the group. */
export function SpeakerList() {
  const speakers = useAppSelector(getListSpeakerFullState);
  // If each card held its own sheet, it would be drawn inside a scrolling list item instead of
  // over the whole screen.
  const { choose, sheet } = useChoiceSheet();
  return (
    <EditorScreen
      title={speakerStrings.speaker}
      tabLabel={speakerStrings.speakerList}
      hasBack={!isTablet}
      isList
      overlay={sheet}
    >
      <FlatList
        renderScrollComponent={renderLockableScrollView}
        data={speakers}
        keyExtractor={({ devid }) => String(devid)}
        renderItem={({ item }) => <SpeakerCard speaker={item} choose={choose} />}
        ListEmptyComponent={<EmptyListMessage text={emptyStrings.speakers} />}
        contentContainerStyle={[styles.list, { paddingBottom: 16 + usePlayerInset() }]}
      />
    </EditorScreen>
  );
}

/**
 * The inline `paddingBottom` takes precedence over `padding` at the bottom: with a player inset of
 * 60 it is 76, while the other sides keep 16.
 */
const styles = StyleSheet.create({ list: { gap: 12, padding: 16 } });
