import { navigation } from '@/handles/navigation';
import type { RoomRecord } from '@/store/types';
import { groupStrings } from '@/strings';
import { EngineerPage, HeaderButton } from '../kit/EngineerPage';
import { ListRow } from '../kit/ListRow';
import { RoomFloorList } from './RoomFloorList';
import { useNaming } from './useNaming';

/** Asks for one room of the home. A missing one can be made on the spot. */
export function EngineerRoomPicker({ onDoneSelect }: { onDoneSelect?: (room: RoomRecord) => void }) {
  const naming = useNaming();
  const choose = (room: RoomRecord) => {
    onDoneSelect?.(room);
    navigation.back();
  };
  return (
    <EngineerPage
      title={groupStrings.addDeviceToRoom}
      right={
        <HeaderButton iconName="add" accessibilityLabel={groupStrings.addFloor} onPress={naming.newFloor} />
      }
    >
      <RoomFloorList
        onNewRoom={naming.newRoom}
        renderFloor={({ name }) => <ListRow isBold title={name} />}
        renderRoom={(room) => <ListRow isIndented title={room.name} onPress={() => choose(room)} />}
      />
      {naming.dialogs}
    </EngineerPage>
  );
}
