/*
 * Shows the same floor and room list as the editing page, but a tap on a room reports it to the
 * caller and leaves the screen. Floor rows get no press handler, so a floor can't be chosen. A
 * room created here is not chosen automatically: the user still has to tap it.
 */
import { useEffect } from 'react';
import { navigation } from '@/handles/navigation';
import { useLatestRef } from '@/platform/views/useLatestRef';
import type { RoomRecord } from '@/store/types';
import { groupStrings } from '@/strings';
import { EngineerPage, HeaderButton } from '../kit/EngineerPage';
import { ListRow } from '../kit/ListRow';
import { RoomFloorList } from './RoomFloorList';
import { useNameDialog } from './useNameDialog';

interface EngineerRoomPickerProps {
  onDoneSelect?: (room: RoomRecord) => void;
  /** Called when the picker closes, with or without a choice. */
  onClose?: () => void;
}

/** Asks for one room of the home. The user can also create a new one. */
export function EngineerRoomPicker({ onDoneSelect, onClose }: EngineerRoomPickerProps) {
  const nameDialog = useNameDialog();
  const latestOnClose = useLatestRef(onClose);
  // With no dependencies, the cleanup runs just on unmount, which covers every way of leaving the
  // screen. The ref supplies the newest onClose at that moment.
  useEffect(() => () => latestOnClose.current?.(), []);
  const choose = (room: RoomRecord) => {
    // The choice is reported before the screen goes back, so the caller already knows the room
    // when the unmount calls onClose.
    onDoneSelect?.(room);
    navigation.back();
  };
  return (
    <EngineerPage
      overlay={nameDialog.dialog}
      title={groupStrings.addDeviceToRoom}
      right={
        <HeaderButton
          iconName="add"
          accessibilityLabel={groupStrings.addFloor}
          onPress={() => nameDialog.nameFloor()}
        />
      }
    >
      <RoomFloorList
        onNewRoom={({ floorid }) => nameDialog.nameRoom({ floorid })}
        renderFloor={({ name }) => <ListRow isBold title={name} />}
        renderRoom={(room) => <ListRow isIndented title={room.name} onPress={() => choose(room)} />}
      />
    </EngineerPage>
  );
}
