/*
 * Lists the scene icons and reports the key of the chosen one. The choice stays undefined until
 * the first tap, so the current icon can be shown as active while the page still counts as
 * unchanged.
 */
import { useState } from 'react';
import { IconScene } from '@/devices';
import type { Id } from '@/store/types';
import { sceneStrings } from '@/strings';
import { ChoiceRow, EditorScreen, RowGroup } from '@/ui';
import { useHasChanged } from '@/ui/editing/useHasChanged';

interface SceneIconPickerProps {
  /**
   * Compared as a string, because the keys of `IconScene` are strings: an `iconkey` of 4 marks the
   * row with key "4".
   */
  iconkey?: Id;
  onDone?: (iconkey: string) => void;
}

/** Icon keys in ascending order, so that the default icon ("-1") comes first. */
const keys = Object.keys(IconScene).sort((a, b) => Number(a) - Number(b));

export function SceneIconPicker({ iconkey, onDone }: SceneIconPickerProps) {
  // Tapping the icon that is already active also sets this. `isUnchanged` then turns false, though
  // the value given to `useHasChanged` stays the same.
  const [chosen, setChosen] = useState<string>();
  return (
    <EditorScreen
      title={sceneStrings.settingScene}
      tabLabel={sceneStrings.icon}
      isUnchanged={chosen === undefined}
      isUnsaved={useHasChanged(chosen ?? String(iconkey))}
      onDone={() => chosen !== undefined && onDone?.(chosen)}
    >
      <RowGroup>
        {keys.map((key) => (
          <ChoiceRow
            key={key}
            leftIconName={IconScene[key].icon}
            leftTitle={IconScene[key].name()}
            isActive={String(chosen ?? iconkey) === key}
            onPress={() => setChosen(key)}
          />
        ))}
      </RowGroup>
    </EditorScreen>
  );
}
