import { memo } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { connection } from '@/connection';
import { getIconScene } from '@/devices';
import { Scene } from '@/screens/dashboard/scenes/sceneCards';
import { overlays } from '@/shell/overlays';
import type { RootState } from '@/store/rootState';
import type { RoomRecord, RuleRecord } from '@/store/types';
import { sceneStrings } from '@/strings';
import { getListSceneInRoom } from '../selectors/roomSelectors';

/** The room's scenes, two above each other. A press runs one. */
export const RoomSceneStrip = memo(function RoomSceneStrip({ room }: { room: Pick<RoomRecord, 'roomid'> }) {
  const scenes = useSelector((state: RootState) => getListSceneInRoom(state, { room }));
  if (scenes.length === 0) return null;
  return (
    <FlatList
      horizontal
      showsHorizontalScrollIndicator={false}
      data={inPairs(scenes)}
      keyExtractor={([{ ruleid }]) => String(ruleid)}
      renderItem={({ item }) => (
        <View style={styles.column}>
          {item.map((scene) => (
            <Scene
              key={scene.ruleid}
              isControl
              title={scene.name}
              iconName={getIconScene(scene.iconkey).icon}
              onPress={() => run(scene)}
            />
          ))}
        </View>
      )}
      style={styles.strip}
      contentContainerStyle={styles.columns}
    />
  );
});

/** The connection itself tells the user when it fails. */
async function run({ ruleid }: RuleRecord): Promise<void> {
  const { success } = await connection.activeRules([ruleid]);
  if (success) overlays.notify?.pushNotify({ title: sceneStrings.activeSceneSuccess, autoHide: true });
}

const inPairs = (scenes: RuleRecord[]): RuleRecord[][] =>
  scenes.flatMap((_scene, index) => (index % 2 === 0 ? [scenes.slice(index, index + 2)] : []));

const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginBottom: 22 },
  columns: { gap: 16, paddingHorizontal: 16 },
  column: { gap: 11 },
});
