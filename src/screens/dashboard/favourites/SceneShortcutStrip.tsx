import { useRef } from 'react';
import { runScene, SceneStrip } from '@/cards/scenes/SceneStrip';
import { useAppSelector } from '@/store/hooks';
import { isHomeLoading } from '@/store/selectors/homeSelectors';
import { getListShortcutScenesWithOrder } from '@/store/selectors/shortcutSelectors';
import { Analitics } from '@/store/services/logs/Analitics';
import type { RuleRecord } from '@/store/types';
import { dashboardStrings } from '@/strings';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import { FavouritesTitle } from './FavouritesTitle';
import { SortSheet } from './SortSheet';

/** The user's favourite scenes. */
export function SceneShortcutStrip({ onAdd }: { onAdd: () => void }) {
  const scenes = useAppSelector(getListShortcutScenesWithOrder);
  const isLoading = useAppSelector(isHomeLoading);
  const sortType = useAppSelector(({ analytics }) => analytics.sortScenesFavoriteType);
  const sortSheet = useRef<SheetHandle>(null);
  const run = (scene: RuleRecord) => {
    Analitics.countScenes(scene);
    void runScene(scene, dashboardStrings.activeSceneSuccess);
  };
  return (
    <>
      <FavouritesTitle
        title={dashboardStrings.sceneUse}
        addLabel={dashboardStrings.selectShortcutScene}
        onSort={scenes.length > 0 ? () => sortSheet.current?.show() : undefined}
        onAdd={onAdd}
      />
      <SceneStrip scenes={scenes} isLoading={isLoading} onPress={run} />
      <SortSheet
        ref={sortSheet}
        sortType={sortType}
        onChoose={Analitics.scenesChangeTypeSort}
        customRoute="sortScenes"
      />
    </>
  );
}
