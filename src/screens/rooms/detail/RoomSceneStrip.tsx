/*
 * Shows the scenes of one room in a strip and runs a scene when it is pressed, handing over the
 * text for success. A room without scenes renders nothing, so the strip takes no space there.
 */
import { memo } from 'react';
import { runScene, SceneStrip } from '@/cards/scenes/SceneStrip';
import { useAppSelector } from '@/store/hooks';
import { getListSceneInRoom } from '@/store/selectors/roomSelectors';
import type { RoomRecord } from '@/store/types';
import { sceneStrings } from '@/strings';

export const RoomSceneStrip = memo(function RoomSceneStrip({ room }: { room: Pick<RoomRecord, 'roomid'> }) {
  const scenes = useAppSelector((state) => getListSceneInRoom(state, { room }));
  if (scenes.length === 0) return null;
  return <SceneStrip scenes={scenes} onPress={(scene) => runScene(scene, sceneStrings.activeSceneSuccess)} />;
});
