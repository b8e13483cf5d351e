import { useState } from 'react';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { EditorScreen, RowGroup, RowInput2 } from '@/ui';
import { useHasChanged } from '@/ui/editing/useHasChanged';

interface DeviceNameEditorProps {
  device: DeviceRecord;
  /** Called with the typed name. Has to close the editor once the name is stored. */
  onChangeDeviceName?: (name: string) => void;
}

export function DeviceNameEditor({ device, onChangeDeviceName }: DeviceNameEditorProps) {
  const [name, setName] = useState(device.name ?? '');
  const [hasChange, setHasChange] = useState(false);
  return (
    <EditorScreen
      title={deviceStrings.deviceSetting}
      tabLabel={deviceStrings.deviceName}
      isUnchanged={!hasChange}
      isUnsaved={useHasChanged(name)}
      onDone={() => onChangeDeviceName?.(name)}
    >
      <RowGroup>
        <RowInput2
          placeholder={deviceStrings.inputNameDevice}
          value={name}
          returnKeyType="done"
          onChangeText={(text) => {
            setName(text);
            setHasChange(text !== '');
          }}
        />
      </RowGroup>
    </EditorScreen>
  );
}
