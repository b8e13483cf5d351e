import { useState } from 'react';
import { FlatList, RefreshControl, StyleSheet } from 'react-native';
import { navigation } from '@/handles/navigation';
import * as tessoActions from '@/store/actions/tessoActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { TessoButton } from '@/store/slices/tesso';
import type { RuleRecord } from '@/store/types';
import { sceneStrings } from '@/strings';
import { ChoiceRow, EditorScreen, paddingOverTabBar } from '@/ui';
import { EmptyNote } from '@/ui/lists/EmptyNote';
import { common } from '@/ui/theme';

interface SceneTessoButtonPickerProps {
  scene?: Partial<Pick<RuleRecord, 'ruleid'>>;
  tessoButton: TessoButton[];
  onDoneSelectTessoButton?: (buttons: TessoButton[]) => void;
}

/** The commands of the voice speaker that run a scene. Those of other scenes aren't offered. */
export function SceneTessoButtonPicker({
  scene,
  tessoButton,
  onDoneSelectTessoButton,
}: SceneTessoButtonPickerProps) {
  const { data, loading } = useAppSelector(({ tesso }) => tesso.listButton);
  const home_id = useAppSelector(({ config }) => config.current_home_id);
  const dispatch = useAppDispatch();
  const [chosen, setChosen] = useState(tessoButton);
  const [hasChange, setHasChange] = useState(false);

  const offered = data.filter(({ rule_id }) => !rule_id || String(rule_id) === String(scene?.ruleid));
  const isChosen = ({ btn_id }: TessoButton) => chosen.some((button) => button.btn_id === btn_id);
  const toggle = (button: TessoButton) => {
    setHasChange(true);
    setChosen(
      isChosen(button) ? chosen.filter(({ btn_id }) => btn_id !== button.btn_id) : [...chosen, button],
    );
  };
  const done = () => {
    onDoneSelectTessoButton?.(chosen);
    navigation.back();
  };

  return (
    <EditorScreen
      title={sceneStrings.settingScene}
      tabLabel={sceneStrings.tessoCommand}
      isUnchanged={!hasChange}
      onDone={done}
      isList
    >
      <FlatList
        data={offered}
        keyExtractor={({ id, btn_id }) => String(id ?? btn_id)}
        renderItem={({ item }) => (
          <ChoiceRow
            isMultiple
            leftTitle={item.name || String(item.id)}
            isActive={isChosen(item)}
            onPress={() => toggle(item)}
          />
        )}
        ListEmptyComponent={loading ? null : <EmptyNote text={sceneStrings.noCommandTesso} />}
        refreshControl={
          <RefreshControl
            refreshing={loading}
            onRefresh={() => dispatch(tessoActions.tessoGetListButton({ home_id }))}
            tintColor={common().COLOR_INDICATOR}
          />
        }
        contentContainerStyle={[styles.list, offered.length === 0 && styles.middle]}
      />
    </EditorScreen>
  );
}

const _palette = common();
const styles = StyleSheet.create({
  list: { flexGrow: 1, padding: 16, paddingBottom: paddingOverTabBar },
  middle: { justifyContent: 'center' },
});
