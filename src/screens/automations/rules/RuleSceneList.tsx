import type { Ref } from 'react';
import { useImperativeHandle } from 'react';
import { getIconScene } from '@/devices';
import { useCanEdit } from '@/store/hooks';
import type { RuleRecord, SceneOutputRef } from '@/store/types';
import { ruleStrings } from '@/strings';
import { Row, RowGroup, SmartSwipeRow } from '@/ui';
import { createSwipeAction } from '@/ui/lists/SwipeList';
import { useSwipeRows } from '@/ui/lists/useSwipeRows';
import { common } from '@/ui/theme';

export type OutputScene = SceneOutputRef & Pick<RuleRecord, 'name' | 'iconkey'>;

export interface RuleSceneListHandle {
  /** Closes swiped rows. Has to be called when the page around the list scrolls. */
  onScroll(): void;
}

interface RuleSceneListProps {
  ref?: Ref<RuleSceneListHandle>;
  scenes: OutputScene[];
  onDelete: (scene: OutputScene) => void;
  /** Called when the user wants to change the delay of a scene. */
  onPressDelay: (scene: OutputScene) => void;
}

/** The scenes that a rule runs, each after its own delay. */
export function RuleSceneList({ ref, scenes, onDelete, onPressDelay }: RuleSceneListProps) {
  const canEdit = useCanEdit();
  const swiping = useSwipeRows();
  useImperativeHandle(ref, () => ({ onScroll: swiping.close }));
  return (
    <RowGroup>
      {scenes.map((scene) => {
        const action = {
          title: ruleStrings.delete,
          backgroundColor: common().STATUS_LOST_CONNECT_COLOR,
          onPress: () => onDelete(scene),
        };
        return (
          <SmartSwipeRow
            key={scene.ruleid}
            {...swiping.getRowProps(String(scene.ruleid))}
            right={canEdit ? [createSwipeAction(action, swiping.close)] : undefined}
          >
            <Row
              leftIconName={getIconScene(scene.iconkey).icon}
              leftTitle={scene.name}
              rightTitle={`${ruleStrings.delay}: ${scene.delay || 0}s`}
              onPress={canEdit ? () => onPressDelay(scene) : undefined}
            />
          </SmartSwipeRow>
        );
      })}
    </RowGroup>
  );
}
