import { useState } from 'react';
import { sceneStrings } from '@/strings';
import { EditorScreen, RowBlock, RowInput2 } from '@/ui';
import { useIsOther } from '@/ui/panes/useIsOther';
import { checkSceneName, NAME_LENGTH } from './checkSceneName';

interface SceneNameEditorProps {
  sceneName?: string;
  onDone?: (name: string) => void;
}

export function SceneNameEditor({ sceneName = '', onDone }: SceneNameEditorProps) {
  const [name, setName] = useState(sceneName);
  const [hasChange, setHasChange] = useState(false);
  return (
    <EditorScreen
      title={sceneStrings.settingScene}
      tabLabel={sceneStrings.sceneName}
      isUnchanged={!hasChange}
      isUnsaved={useIsOther(name)}
      onDone={() => checkSceneName(name) && onDone?.(name.trim())}
    >
      <RowBlock>
        <RowInput2
          placeholder={sceneStrings.sceneName}
          value={name}
          maxLength={NAME_LENGTH}
          onChangeText={(text) => {
            setName(text);
            setHasChange(text !== '');
          }}
        />
      </RowBlock>
    </EditorScreen>
  );
}
