/*
 * Offers the scenes that a rule doesn't run yet and collects the ids of those the user ticks. The
 * choice stays in local state until the user confirms it. Then `onDone` gets all ids at once and
 * the page closes.
 */
import { useState } from 'react';
import { getIconScene } from '@/devices';
import { navigation } from '@/handles/navigation';
import { useAppSelector } from '@/store/hooks';
import { getListSceneWithoutRule } from '@/store/selectors/ruleSelectors';
import type { Id, SceneOutputRef } from '@/store/types';
import { ruleStrings } from '@/strings';
import { ChoiceRow, EditorScreen, RowGroup } from '@/ui';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';

interface SceneSelectForRuleProps {
  /** The scenes that the rule already runs. They aren't offered again. */
  listScenes?: SceneOutputRef[];
  /** Called with the ids of the chosen scenes. */
  onDone?: (ruleids: Id[]) => void;
}

export function SceneSelectForRule({ listScenes, onDone }: SceneSelectForRuleProps) {
  // Kept in state so that the selector gets the same object on each render. A new object each time
  // would defeat memoization by argument. Later changes to the `listScenes` prop are therefore
  // ignored while the page is open.
  const [options] = useState({ listScenes });
  const scenes = useAppSelector((state) => getListSceneWithoutRule(state, options));
  const [chosen, setChosen] = useState<Id[]>([]);
  const [hasChange, setHasChange] = useState(false);

  const toggle = (ruleid: Id) => {
    setHasChange(true);
    // New ids go to the end: tapping 5, 7 and then 5 again gives [5], [5, 7] and [7].
    setChosen(chosen.includes(ruleid) ? chosen.filter((id) => id !== ruleid) : [...chosen, ruleid]);
  };
  const done = () => {
    onDone?.(chosen);
    navigation.back();
  };
  return (
    <EditorScreen
      title={ruleStrings.settingRule}
      tabLabel={ruleStrings.listScenes}
      isUnchanged={!hasChange}
      isUnsaved={chosen.length > 0}
      onDone={done}
    >
      {scenes.length === 0 && <EmptyListMessage text={emptyStrings.scenesToChoose} />}
      <RowGroup>
        {scenes.map(({ ruleid, name, iconkey }) => (
          <ChoiceRow
            key={ruleid}
            isMultiple
            leftIconName={getIconScene(iconkey).icon}
            leftTitle={name}
            isActive={chosen.includes(ruleid)}
            onPress={() => toggle(ruleid)}
          />
        ))}
      </RowGroup>
    </EditorScreen>
  );
}
