/*
 * Lists the scenes that belong to a room and lets editors remove them or open the picker for more.
 * The rows come from the store, and no copy of them is kept here. Removing a scene leaves the
 * scene itself in place: `removeRoomFromScene` builds an update with a shorter room list, which is
 * sent through the same request that edits scenes.
 */
import { useState } from 'react';
import { connection } from '@/connection';
import { getIconScene } from '@/devices';
import { runWithLoading } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { useAppSelector, useCanEdit } from '@/store/hooks';
import { getListSceneInRoom } from '@/store/selectors/roomSelectors';
import type { RoomRecord, RuleRecord } from '@/store/types';
import { groupStrings } from '@/strings';
import { ButtonIcon, EditorScreen, Row } from '@/ui';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { SwipeList } from '@/ui/lists/SwipeList';
import { common } from '@/ui/theme';

/**
 * Ids are compared as texts, so that 5 and "5" count as the same room: removing room 5 from [3,
 * "5"] leaves [3]. A scene without a list gives an empty one. The record passed in isn't changed.
 */
const removeRoomFromScene = ({ ruleid, rooms = [] }: RuleRecord, { roomid }: RoomRecord) => ({
  ruleid,
  rooms: rooms.filter((other) => String(other) !== String(roomid)),
});

/** The scenes on a room's screen. They can be removed from the room, and others can be added. */
export function ScenesInRoom({ room }: { room: RoomRecord }) {
  const scenes = useAppSelector((state) => getListSceneInRoom(state, { room }));
  // `useState` keeps the value of the first render, so the buttons don't change while the screen
  // stays open.
  const [canEdit] = useState(useCanEdit());
  return (
    <EditorScreen
      title={room.name}
      tabLabel={groupStrings.scenesInRoom}
      renderRight={
        canEdit
          ? () => (
              <ButtonIcon
                iconName="add"
                accessibilityLabel={groupStrings.addSceneToRoom}
                onPress={() => navigation.open('addSceneToRoom', { room })}
              />
            )
          : undefined
      }
      isList
    >
      <SwipeList
        items={scenes}
        getKey={({ ruleid }) => String(ruleid)}
        renderItem={({ name, iconkey }) => <Row leftIconName={getIconScene(iconkey).icon} leftTitle={name} />}
        empty={<EmptyListMessage text={emptyStrings.scenes} canAdd={canEdit} />}
        getAction={
          canEdit
            ? (scene) => ({
                title: groupStrings.delete,
                backgroundColor: common().STATUS_LOST_CONNECT_COLOR,
                // Runs at once, without a question, unlike the deletion of a room.
                onPress: () =>
                  runWithLoading(() => connection.addOrEditRule([removeRoomFromScene(scene, room)], scene)),
              })
            : undefined
        }
      />
    </EditorScreen>
  );
}
