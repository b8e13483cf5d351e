/*
 * Shows scenes in a strip that scrolls sideways, two to a column, and offers runScene to start
 * one. The strip only reports the pressed scene through onPress; running it is up to the caller.
 */
import { FlatList, StyleSheet, View } from 'react-native';
import { connection } from '@/connection';
import { getIconScene } from '@/devices';
import { showBanner } from '@/handles/feedback';
import type { RuleRecord } from '@/store/types';
import { Scene } from './Scene';

interface SceneStripProps {
  scenes: RuleRecord[];
  onPress: (scene: RuleRecord) => void;
}

/** Scenes to run, two above each other. */
export const SceneStrip = ({ scenes, onPress }: SceneStripProps) => (
  <FlatList
    horizontal
    showsHorizontalScrollIndicator={false}
    data={inPairs(scenes)}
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
    style={styles.strip}
    contentContainerStyle={styles.columns}
  />
);

/** The connection itself tells the user when it fails. */
export async function runScene({ ruleid }: RuleRecord, successText: string): Promise<void> {
  // Takes a list, so the single rule is wrapped. The banner appears only on success, and a
  // rejected call passes on to the caller.
  const { success } = await connection.activeRules([ruleid]);
  if (success) showBanner(successText);
}

/**
 * Each even index starts a column and odd ones add nothing: five scenes give columns from indexes
 * 0, 2 and 4, the last with one scene. An empty list gives no columns.
 */
const inPairs = (scenes: RuleRecord[]): RuleRecord[][] =>
  scenes.flatMap((_scene, index) => (index % 2 === 0 ? [scenes.slice(index, index + 2)] : []));

const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginBottom: 16 },
  columns: { gap: 16, paddingHorizontal: 16 },
  column: { gap: 11 },
});
