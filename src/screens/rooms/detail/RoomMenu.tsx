import type { Ref } from 'react';
import { navigation } from '@/handles/navigation';
import { useAppStore } from '@/store/hooks';
import { getListDeviceInRoomCanSetScene, type RoomDetail } from '@/store/selectors/roomDetailSelectors';
import { deviceInfoStrings } from '@/strings';
import { ActionSheet } from '@/ui';
import type { SheetHandle } from '@/ui/sheets/useSheet';

interface RoomMenuProps {
  ref: Ref<SheetHandle>;
  room: RoomDetail;
}

/** Menu of a room, only for members who may edit: all its items change the room or the home for everyone. */
export function RoomMenu({ ref, room }: RoomMenuProps) {
  const store = useAppStore();
  /** Opens the editor with a new scene that restores the current state of the room's devices. */
  const createScene = () =>
    navigation.open('sceneDetail', {
      pass_scene: {
        name: '',
        shortcut: 0,
        active: 0,
        iconkey: '-1',
        type: 1,
        in: {},
        out: { devices: getListDeviceInRoomCanSetScene(store.getState(), { room }) },
        enable: 1,
        rooms: [room.roomid],
      },
    });
  return (
    <ActionSheet
      ref={ref}
      options={[
        { title: deviceInfoStrings.createSceneFromDevicesInRoom, onPress: createScene },
        {
          title: deviceInfoStrings.chooseSensorShow,
          onPress: () => navigation.open('chooseSensor', { room }),
        },
        {
          title: deviceInfoStrings.sortDevices,
          onPress: () => navigation.open('sortDevicesInRoom', { room }),
        },
      ]}
      bottomTitle={deviceInfoStrings.cancel}
    />
  );
}
