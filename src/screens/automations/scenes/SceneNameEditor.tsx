/*
 * Edits the name of a scene as local text. On confirmation the name is checked first, and `onDone`
 * gets it trimmed only if the check passes.
 */
import { useState } from 'react';
import { sceneStrings } from '@/strings';
import { EditorScreen, RowGroup, RowInput2 } from '@/ui';
import { useHasChanged } from '@/ui/editing/useHasChanged';
import { checkSceneName, NAME_LENGTH } from './checkSceneName';

interface SceneNameEditorProps {
  sceneName?: string;
  onDone?: (name: string) => void;
}

/**
 * The empty default keeps the input controlled when no name is passed.
 */
export function SceneNameEditor({ sceneName = '', onDone }: SceneNameEditorProps) {
  const [name, setName] = useState(sceneName);
  const [hasChange, setHasChange] = useState(false);
  return (
    <EditorScreen
      title={sceneStrings.settingScene}
      tabLabel={sceneStrings.sceneName}
      isUnchanged={!hasChange}
      isUnsaved={useHasChanged(name)}
      onDone={() => checkSceneName(name) && onDone?.(name.trim())}
    >
      <RowGroup>
        <RowInput2
          placeholder={sceneStrings.sceneName}
          value={name}
          maxLength={NAME_LENGTH}
          onChangeText={(text) => {
            setName(text);
            // An emptied field counts as unchanged: typing "Ab" sets this to true, and deleting
            // both letters sets it back to false.
            setHasChange(text !== '');
          }}
        />
      </RowGroup>
    </EditorScreen>
  );
}
