import { FlatList, StyleSheet } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { getListSpeakerFullState } from '@/store/selectors/speakerSelectors';
import { speakerStrings } from '@/strings';
import { EditorScreen } from '@/ui';
import { isTablet } from '@/ui/layout';
import { EmptyNote } from '@/ui/lists/EmptyNote';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { useChoiceSheet } from '@/ui/sheets/useChoiceSheet';
import { useRoomBelow } from '../sources/useRoomBelow';
import { SpeakerCard } from './SpeakerCard';

/** List of the home's speakers. Those that follow another one are shown below it. */
export function SpeakerList() {
  const speakers = useAppSelector(getListSpeakerFullState);
  const { choose, sheet } = useChoiceSheet();
  return (
    <EditorScreen
      title={speakerStrings.speaker}
      tabLabel={speakerStrings.speakerList}
      hasBack={!isTablet}
      isList
      over={sheet}
    >
      <FlatList
        data={speakers}
        keyExtractor={({ devid }) => String(devid)}
        renderItem={({ item }) => <SpeakerCard speaker={item} choose={choose} />}
        ListEmptyComponent={<EmptyNote text={emptyStrings.speakers} />}
        contentContainerStyle={[styles.list, { paddingBottom: 16 + useRoomBelow() }]}
      />
    </EditorScreen>
  );
}

const styles = StyleSheet.create({ list: { gap: 12, padding: 16 } });
