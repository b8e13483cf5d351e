/*
 * Shows the scenes of the home as cards, with buttons to edit and add scenes for users who may
 * edit. The edit button and the cards share the `isEditing` flag, which decides what a tap does:
 * run the scene, or leave edit mode and open the scene in the editor. Adding and copying open the
 * same editor, without a scene or with the one to copy. `AutomationList` lays out the items and
 * supplies the callback that offers a copy.
 */
import { useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { SceneCustom } from '@/cards/scenes/SceneCustom';
import { runScene } from '@/cards/scenes/SceneStrip';
import { getIconScene } from '@/devices';
import { navigation } from '@/handles/navigation';
import { formatRepeatLine } from '@/store/automations/repeatSummary';
import { useAppSelector, useCanEdit } from '@/store/hooks';
import { getListSceneOrder } from '@/store/selectors/ruleSelectors';
import { Analitics } from '@/store/services/logs/Analitics';
import type { RuleRecord } from '@/store/types';
import { sceneStrings } from '@/strings';
import { ButtonIcon, ButtonLabelBorder, CustomNavBar, SingleTabView } from '@/ui';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { CustomLayoutLinear } from '@/ui/motion/layoutAnimations';
import { useOpenRouteParams } from '@/ui/panes/openPaneRoutes';
import { AutomationList } from '../AutomationList';
import { getTimerTitle } from './sceneTexts';

/**
 * Accepts the flag as a number or a string, so 1 and "1" are both on. A missing flag becomes NaN
 * and counts as off.
 */
const isOn = ({ enable }: RuleRecord): boolean => Number(enable) === 1;

/** All scenes of the home. A tap runs a scene, or opens its editor in edit mode. */
export function SceneList() {
  const scenes = useAppSelector(getListSceneOrder);
  // Undefined when no editor is open, or when the open one holds a new scene or a copy without an
  // id. The cards check for this, so that a missing id never marks a scene as current.
  const openSceneId = useOpenRouteParams('scenesStack', 'sceneDetail')?.scene?.ruleid;
  const canEdit = useCanEdit();
  const [isEditing, setIsEditing] = useState(false);
  // Leaves edit mode when the list is empty, because another user may delete the last scene.
  if (isEditing && scenes.length === 0) setIsEditing(false);

  // The animation has to be configured before the state changes, because it applies to the next
  // layout.
  const changeEditing = (next: boolean) => {
    LayoutAnimation.configureNext(CustomLayoutLinear);
    setIsEditing(next);
  };
  // Handles a tap on a card in both modes.
  const press = (scene: RuleRecord) => {
    if (isEditing) {
      // Edit mode ends with the first scene opened, so the next tap on a card runs a scene again.
      setIsEditing(false);
      navigation.open('sceneDetail', { scene });
      return;
    }
    // Comes before the check, so taps on a disabled scene are passed on too, although such a scene
    // isn't run.
    Analitics.countScenes(scene);
    if (isOn(scene)) void runScene(scene, sceneStrings.activeSceneSuccess);
  };

  // Rendered only for users who may edit. It holds the only control that turns edit mode on, so
  // others can't enter it. The add button is hidden during editing, and the edit button while
  // there are no scenes.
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
        <AutomationList
          items={scenes}
          placeholder={sceneStrings.inputSearch}
          emptyText={emptyStrings.scenes}
          renderItem={(scene, offerCopy) => (
            <SceneCustom
              width="100%"
              borderRadius
              isControl
              selectMode={isEditing}
              hasLoading={isOn(scene)}
              isCurrent={openSceneId !== undefined && scene.ruleid === openSceneId}
              title={scene.name}
              iconName={getIconScene(scene.iconkey).icon}
              titleTime={`${sceneStrings.timer}: ${getTimerTitle(scene.in)}`}
              titleRepeate={formatRepeatLine(scene.in?.schedule?.repeat)}
              onPress={() => press(scene)}
              // Set for all users. Without `onLongPress`, a long press counts as a tap and runs the scene.
              onLongPress={() => !isEditing && offerCopy?.()}
              style={!isOn(scene) && styles.off}
            />
          )}
          copyTitle={sceneStrings.copyToNewScene}
          onCopy={(scene) => navigation.open('sceneDetail', { scene })}
          getSwitchedText={(isOn, { name }) => (isOn ? sceneStrings.enabled : sceneStrings.disabled)(name)}
        />
      </SingleTabView>
    </>
  );
}

/**
 * `off` dims the cards of disabled scenes.
 */
const styles = StyleSheet.create({
  actions: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  off: { opacity: 0.4 },
});
