/*
 * Lists the voice commands that are free or already linked to the scene, and lets the user tick
 * several. The list comes from the store, and pulling it down or retrying after a failure loads it
 * again. Nothing is linked here: confirming hands the chosen commands to the caller and closes the
 * page.
 */
import { useState } from 'react';
import { FlatList, RefreshControl, StyleSheet } from 'react-native';
import { navigation } from '@/handles/navigation';
import * as tessoActions from '@/store/actions/tessoActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { TessoButton } from '@/store/slices/tesso';
import type { Id } from '@/store/types';
import { sceneStrings } from '@/strings';
import { ChoiceRow, EditorScreen, tabBarPadding } from '@/ui';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { common } from '@/ui/theme';
import { getSceneButtons } from './VoiceCommandRow';

interface SceneTessoButtonPickerProps {
  scene: { ruleid: Id };
  /** The voice commands that the user has chosen before, but not saved yet. */
  tessoButton?: TessoButton[];
  /**
   * Gets the complete choice, not just the differences. An empty array means that no command
   * should run the scene.
   */
  onDoneSelectTessoButton?: (buttons: TessoButton[]) => void;
}

/** Picker for the voice commands that run a scene. Commands that run other scenes aren't offered. */
export function SceneTessoButtonPicker({
  scene,
  tessoButton,
  onDoneSelectTessoButton,
}: SceneTessoButtonPickerProps) {
  const { data, loading, hasFailed } = useAppSelector(({ tesso }) => tesso.listButton);
  const home_id = useAppSelector(({ config }) => config.current_home_id);
  const dispatch = useAppDispatch();
  // Undefined until the first tap, which lets the page tell an untouched list from one where
  // everything was unticked.
  const [changed, setChanged] = useState<TessoButton[]>();
  const load = () => dispatch(tessoActions.tessoGetListButton({ home_id }));

  const sceneButtons = getSceneButtons(scene.ruleid, data);
  // The latest choice wins: ticks made here, then an earlier unsaved choice, then the stored
  // links. An earlier choice of [] is kept, because `??` skips only null and undefined. Until the
  // first tap without an earlier choice, the ticks follow the list as it loads.
  const chosen = changed ?? tessoButton ?? sceneButtons;
  // Comparing objects works because `sceneButtons` is filtered from the same `data`. For scene 4,
  // commands with no `rule_id` or with 4 are offered, and one with 9 is left out.
  const availableButtons = data.filter((button) => !button.rule_id || sceneButtons.includes(button));
  // Compares ids, since an earlier choice may hold objects from a list that has been reloaded
  // since.
  const isChosen = ({ btn_id }: TessoButton) => chosen.some((button) => button.btn_id === btn_id);
  const toggle = (button: TessoButton) =>
    setChanged(
      isChosen(button) ? chosen.filter(({ btn_id }) => btn_id !== button.btn_id) : [...chosen, button],
    );
  const done = () => {
    onDoneSelectTessoButton?.(chosen);
    navigation.back();
  };

  return (
    <EditorScreen
      title={sceneStrings.settingScene}
      tabLabel={sceneStrings.tessoCommand}
      isUnchanged={!changed}
      onDone={done}
      isList
    >
      <FlatList
        data={availableButtons}
        keyExtractor={({ id, btn_id }) => String(id ?? btn_id)}
        renderItem={({ item }) => (
          <ChoiceRow
            isMultiple
            leftTitle={item.name || String(item.id)}
            isActive={isChosen(item)}
            onPress={() => toggle(item)}
          />
        )}
        ListEmptyComponent={
          loading ? null : (
            <EmptyListMessage text={sceneStrings.noCommandTesso} onRetry={hasFailed ? load : undefined} />
          )
        }
        refreshControl={
          <RefreshControl refreshing={loading} onRefresh={load} tintColor={common().COLOR_INDICATOR} />
        }
        contentContainerStyle={[styles.list, availableButtons.length === 0 && styles.middle]}
      />
    </EditorScreen>
  );
}

/**
 * `flexGrow` stretches the content to the height of the list, so that `middle` can centre the
 * empty message.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 1, padding: 16, paddingBottom: tabBarPadding },
  middle: { justifyContent: 'center' },
});
