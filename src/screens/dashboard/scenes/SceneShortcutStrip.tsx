/*
 * Shows the favourite scenes as cards in a strip that scrolls sideways, under a title with actions
 * for adding and sorting. The scenes arrive from the selector already in order, and `inPairs` cuts
 * them into columns. A press on a card goes to `runScene`, and the sort action opens `SortSheet`
 * through its ref, whose choice goes to `Analitics`.
 */
import { useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { connection } from '@/connection';
import { getIconScene } from '@/devices';
import { overlays } from '@/shell/overlays';
import type { RootState } from '@/store/rootState';
import type { RuleRecord } from '@/store/types';
import { dashboardStrings } from '@/strings';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import { Analitics } from '../Analitics';
import { FavouritesTitle } from '../favourites/FavouritesTitle';
import { SortSheet } from '../favourites/SortSheet';
import { getListShortcutScenesWithOrder } from '../selectors/shortcutSelectors';
import { Scene } from './Scene';

/** The user's favourite scenes, two above each other. A press runs one. */
export function SceneShortcutStrip({ onAdd }: { onAdd: () => void }) {
  const scenes = useSelector(getListShortcutScenesWithOrder);
  const sortType = useSelector(({ analytics }: RootState) => analytics.sortScenesFavoriteType);
  const sortSheet = useRef<SheetHandle>(null);

  // With no favourites `onSort` is undefined, as there is nothing to sort, but adding stays
  // possible. A column is keyed by its position because it stands for a place in the strip, while
  // the cards in it are keyed by scene.
  return (
    <>
      <FavouritesTitle
        title={dashboardStrings.sceneUse}
        addLabel={dashboardStrings.selectShortcutScene}
        onSort={scenes.length > 0 ? () => sortSheet.current?.show() : undefined}
        onAdd={onAdd}
      />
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
                onPress={() => runScene(scene)}
              />
            ))}
          </View>
        )}
        style={styles.strip}
        contentContainerStyle={styles.columns}
      />
      <SortSheet
        ref={sortSheet}
        sortType={sortType}
        onChoose={Analitics.scenesChangeTypeSort}
        customRoute="sortScenes"
      />
    </>
  );
}

/** The connection itself tells the user when it fails. */
async function runScene(scene: RuleRecord): Promise<void> {
  // Counted before the request, so a run that fails counts too.
  Analitics.countScenes(scene);
  // The request takes a list of ids, here with one entry. The message appears only after a
  // successful answer.
  const { success } = await connection.activeRules([scene.ruleid]);
  if (success) overlays.notify?.pushNotify({ title: dashboardStrings.activeSceneSuccess, autoHide: true });
}

/**
 * Each even index starts a column with its scene and the next one; odd indexes add nothing. Five
 * scenes a to e become [a, b], [c, d] and [e], and an empty list gives no columns.
 */
const inPairs = (scenes: RuleRecord[]): RuleRecord[][] =>
  scenes.flatMap((_scene, index) => (index % 2 === 0 ? [scenes.slice(index, index + 2)] : []));

/**
 * `flexGrow: 0` keeps the strip as high as its cards instead of letting it fill the free height.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginBottom: 16 },
  columns: { paddingRight: 16 },
  column: { gap: 11, marginLeft: 16 },
});
