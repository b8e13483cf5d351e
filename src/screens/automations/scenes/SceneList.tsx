import { useRef, useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { connection } from '@/connection';
import { getIconScene } from '@/devices';
import { SceneCustom } from '@/devices/cards/scenes/SceneCustom';
import { runScene } from '@/devices/cards/scenes/SceneStrip';
import { runUnderVeil } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { deepCopy } from '@/store/automations/ruleForm';
import { withSent } from '@/store/automations/sentRules';
import { useAppSelector, useCanEdit } from '@/store/hooks';
import { getListSceneOrder } from '@/store/selectors/ruleSelectors';
import { Analitics } from '@/store/services/Analitics';
import { searchHasText } from '@/store/services/searchHelpers';
import type { RuleRecord } from '@/store/types';
import { sceneStrings } from '@/strings';
import { ActionSheet, ButtonIcon, ButtonLabelBorder, CustomNavBar, SearchInput, SingleTabView } from '@/ui';
import { EmptyNote } from '@/ui/lists/EmptyNote';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { SwipeList } from '@/ui/lists/SwipeList';
import { CustomLayoutLinear } from '@/ui/motion/layoutAnimations';
import { useShownBeside } from '@/ui/panes/besideList';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import { uiStrings } from '@/ui/uiStrings';
import { getRepeatTitle, getTimerTitle } from './sceneTexts';

/** A shorter list is seen at a glance. */
const SEARCHED_OVER = 8;

const isOn = ({ enable }: RuleRecord): boolean => Number(enable) === 1;

/** All scenes of the home: a tap runs one. */
export function SceneList() {
  useAppSelector(({ config }) => config.language);
  const scenes = useAppSelector(getListSceneOrder);
  const shown = useShownBeside('scenesStack', 'sceneDetail')?.scene?.ruleid;
  const canEdit = useCanEdit();
  const [isEditing, setIsEditing] = useState(false);
  const [search, setSearch] = useState('');
  const copySheet = useRef<SheetHandle>(null);
  const [pressed, setPressed] = useState<RuleRecord>();

  const changeEditing = (next: boolean) => {
    LayoutAnimation.configureNext(CustomLayoutLinear);
    setIsEditing(next);
  };
  const press = (scene: RuleRecord) => {
    if (isEditing) {
      setIsEditing(false);
      navigation.open('sceneDetail', { scene });
      return;
    }
    Analitics.countScenes(scene);
    if (isOn(scene)) runScene(scene, sceneStrings.activeSceneSuccess);
  };
  const copy = () => {
    if (!pressed) return;
    const { ruleid: _, ...scene } = deepCopy(withSent(pressed));
    navigation.open('sceneDetail', { scene });
  };

  const renderRight = () => (
    <View style={styles.actions}>
      {scenes.length > 0 && (
        <ButtonLabelBorder
          title={isEditing ? sceneStrings.cancel : sceneStrings.edit}
          onPress={() => changeEditing(!isEditing)}
        />
      )}
      {!isEditing && (
        <ButtonIcon
          iconName="add"
          accessibilityLabel={sceneStrings.addScene}
          onPress={() => navigation.open('sceneDetail')}
        />
      )}
    </View>
  );

  return (
    <>
      <CustomNavBar title={sceneStrings.scene} back={false} renderRight={canEdit ? renderRight : undefined} />
      <SingleTabView tabLabel={sceneStrings.listScene}>
        <SwipeList
          items={scenes.filter(({ name }) => searchHasText(name, search))}
          keyOf={({ ruleid }) => String(ruleid)}
          header={
            scenes.length > SEARCHED_OVER ? (
              <SearchInput
                width="100%"
                placeholder={sceneStrings.inputSearch}
                onChangeText={setSearch}
                style={styles.search}
              />
            ) : null
          }
          renderItem={(scene) => (
            <SceneCustom
              width="100%"
              borderRadius
              isControl
              selectMode={isEditing}
              hasLoading={isOn(scene)}
              isCurrent={shown !== undefined && scene.ruleid === shown}
              title={scene.name}
              iconName={getIconScene(scene.iconkey).icon}
              titleTime={`${sceneStrings.timer}: ${getTimerTitle(scene.in)}`}
              titleRepeate={`${sceneStrings.repeat}: ${(getRepeatTitle(scene.in) ?? sceneStrings.none).toLowerCase()}`}
              onPress={() => press(scene)}
              onLongPress={() => {
                if (isEditing || !canEdit) return;
                setPressed(scene);
                copySheet.current?.show();
              }}
              style={!isOn(scene) && styles.off}
            />
          )}
          empty={
            scenes.length > 0 ? (
              <EmptyNote text={uiStrings.nothingFound} />
            ) : (
              <EmptyNote text={emptyStrings.scenes} canAdd={canEdit} />
            )
          }
          actionOf={canEdit ? switchOf : undefined}
        />
      </SingleTabView>
      <ActionSheet
        ref={copySheet}
        options={[{ title: sceneStrings.copyToNewScene, onPress: copy }]}
        bottomTitle={sceneStrings.cancel}
        defaultWidth
      />
    </>
  );
}

/** Takes a scene out of use, or back into it. */
function switchOf(scene: RuleRecord) {
  const { ruleid, name } = scene;
  const title = isOn(scene) ? sceneStrings.disable : sceneStrings.enable;
  return {
    title,
    iconName: isOn(scene) ? 'sync-disabled' : 'cached',
    onPress: () =>
      runUnderVeil(() => connection.addOrEditRule([{ ruleid, enable: isOn(scene) ? 0 : 1 }]), {
        done: `${title} ${name} ${sceneStrings.actionSceneSuccess}`,
      }),
  };
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  search: { marginBottom: 16 },
  off: { opacity: 0.4 },
});
