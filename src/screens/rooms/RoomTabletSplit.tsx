import { StyleSheet, View } from 'react-native';
import { Body, IntroduceFunction } from '@/ui';
import { RoomOverview } from './list/RoomOverview';
import { RoomScreens } from './RoomScreens';

/** The rooms tab of a tablet: the rooms at the left, the chosen one at the right. */
export const RoomTabletSplit = () => (
  <Body>
    <View style={styles.row}>
      <View style={styles.half}>
        <RoomOverview />
      </View>
      <View style={styles.half}>
        <RoomScreens handle="stackRooms" first="introduceSettting" FirstScreen={IntroduceFunction} />
      </View>
    </View>
  </Body>
);

const styles = StyleSheet.create({ row: { flex: 1, flexDirection: 'row' }, half: { flex: 1 } });
