import { FlatList, StyleSheet, View } from 'react-native';
import { connection } from '@/connection';
import { getIconScene } from '@/devices';
import { showBanner } from '@/handles/feedback';
import type { HcObject, RuleRecord } from '@/store/types';
import { SkeletonTiles } from '../tile/SkeletonTiles';
import { Scene, sceneSize } from './Scene';

interface SceneStripProps {
  scenes: readonly RuleRecord[];
  /** Whether scenes are still loading. A placeholder then keeps the content below in its place. */
  isLoading?: boolean;
  onPress: (scene: RuleRecord) => void;
}

/** Horizontal list of scene buttons in two rows. */
export const SceneStrip = ({ scenes, isLoading, onPress }: SceneStripProps) => (
  <FlatList
    horizontal
    showsHorizontalScrollIndicator={false}
    data={groupInPairs(scenes)}
    keyExtractor={(_column, index) => String(index)}
    renderItem={({ item }) => (
      <View style={styles.column}>
        {item.map((scene) => (
          <Scene
            key={scene.ruleid}
            isControl
            title={scene.name}
            iconName={getIconScene(scene.iconkey).icon}
            onPress={() => onPress(scene)}
          />
        ))}
      </View>
    )}
    ListEmptyComponent={
      isLoading ? (
        <View aria-hidden>
          <SkeletonTiles count={1} columns={1} gap={0} {...sceneSize} />
        </View>
      ) : undefined
    }
    style={styles.strip}
    contentContainerStyle={styles.columns}
  />
);

/** Runs a scene and shows `successText`, unless the request fails or the hub's report shows a banner of its own. */
export async function runScene({ ruleid }: RuleRecord, successText: string): Promise<void> {
  const { success, data } = await connection.activeRules([ruleid]);
  const isReported = data?.objects?.some(({ type }: HcObject) => type === 'rules');
  if (success && !isReported) showBanner(successText);
}

const groupInPairs = (scenes: readonly RuleRecord[]): RuleRecord[][] =>
  scenes.flatMap((_scene, index) => (index % 2 === 0 ? [scenes.slice(index, index + 2)] : []));

const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginBottom: 16 },
  columns: { gap: 16, paddingHorizontal: 16 },
  column: { gap: 11 },
});
