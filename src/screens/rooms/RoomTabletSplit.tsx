import { StyleSheet, View } from 'react-native';
import { Body } from '@/ui';
import { PaneStack } from '@/ui/panes/PaneStack';
import { leftPanePosition, PanePositionContext } from '@/ui/panes/panePosition';
import { RoomOverview } from './list/RoomOverview';
import { roomTexts } from './roomTexts';

/** The rooms tab of a tablet: the rooms at the left, the chosen one at the right. */
export const RoomTabletSplit = () => (
  <Body>
    <View style={styles.row}>
      <View style={styles.half}>
        <PanePositionContext value={leftPanePosition}>
          <RoomOverview />
        </PanePositionContext>
      </View>
      <View style={styles.half}>
        <PaneStack name="stackRooms" hint={roomTexts.chooseRoom} />
      </View>
    </View>
  </Body>
);

const styles = StyleSheet.create({ row: { flex: 1, flexDirection: 'row' }, half: { flex: 1 } });
