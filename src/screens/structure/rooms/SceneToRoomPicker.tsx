/*
 * Lets the user choose scenes and adds them all to one room with a single request. The choice is
 * kept in local state until the user confirms it, and nothing is sent before that. The room itself
 * isn't edited: membership is stored in the `rooms` list of each scene, so the request updates the
 * scenes.
 */
import { useState } from 'react';
import { connection } from '@/connection';
import { getIconScene } from '@/devices';
import { runWithLoading } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { useAppSelector } from '@/store/hooks';
import { getListSceneWithoutRoom } from '@/store/selectors/roomSelectors';
import type { RoomRecord, RuleRecord } from '@/store/types';
import { groupStrings } from '@/strings';
import { ChoiceRow, EditorScreen, RowGroup } from '@/ui';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';

/** Picker for the scenes that can be added to a room. */
export function SceneToRoomPicker({ room }: { room: RoomRecord }) {
  const scenes = useAppSelector((state) => getListSceneWithoutRoom(state, { room }));
  const [chosen, setChosen] = useState<RuleRecord[]>([]);

  // Compares ids and not objects, because the store may supply a new record for a scene that was
  // chosen earlier.
  const isChosen = ({ ruleid }: RuleRecord) => chosen.some((scene) => scene.ruleid === ruleid);
  const toggle = (scene: RuleRecord) =>
    setChosen(isChosen(scene) ? chosen.filter(({ ruleid }) => ruleid !== scene.ruleid) : [...chosen, scene]);
  const done = async () => {
    // Each scene is sent with its full room list: one in rooms 1 and 2 that is added to room 5
    // gets [1, 2, 5]. A scene without a list gets [5].
    const { canClose } = await runWithLoading(
      () =>
        connection.addOrEditRule(
          chosen.map(({ ruleid, rooms }) => ({ ruleid, rooms: [...(rooms ?? []), room.roomid] })),
          chosen,
        ),
      { done: groupStrings.addSceneToRoomSuccess },
    );
    if (canClose) navigation.back();
  };

  return (
    <EditorScreen
      title={groupStrings.addSceneToRoom}
      tabLabel={groupStrings.listScene}
      isUnchanged={chosen.length === 0}
      onDone={done}
    >
      {scenes.length === 0 && <EmptyListMessage text={emptyStrings.scenesToChoose} />}
      <RowGroup>
        {scenes.map((scene) => (
          <ChoiceRow
            key={scene.ruleid}
            isMultiple
            leftIconName={getIconScene(scene.iconkey).icon}
            leftTitle={scene.name}
            isActive={isChosen(scene)}
            onPress={() => toggle(scene)}
          />
        ))}
      </RowGroup>
    </EditorScreen>
  );
}
