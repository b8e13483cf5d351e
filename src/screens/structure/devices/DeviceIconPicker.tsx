import { useState } from 'react';
import { getDefaultIconDevice, getIconByTypeForSetting } from '@/devices';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { ChoiceRow, EditorScreen, RowGroup } from '@/ui';
import { useHasChanged } from '@/ui/editing/useHasChanged';

interface DeviceIconPickerProps {
  device: DeviceRecord;
  /** Called with the icon's key. Has to close the picker once the icon is stored. */
  onChangeDeviceIcon?: (iconkey: string) => void;
}

export function DeviceIconPicker({ device, onChangeDeviceIcon }: DeviceIconPickerProps) {
  const [chosen, setChosen] = useState(getDefaultIconDevice(device));
  const [hasChange, setHasChange] = useState(false);
  return (
    <EditorScreen
      title={deviceStrings.deviceSetting}
      tabLabel={deviceStrings.icon}
      isUnchanged={!hasChange}
      isUnsaved={useHasChanged(chosen)}
      onDone={() => chosen && onChangeDeviceIcon?.(chosen)}
    >
      <RowGroup>
        {getIconByTypeForSetting(device).map(({ key, name }) => (
          <ChoiceRow
            key={key}
            leftIconName={key}
            leftTitle={name}
            isActive={key === chosen}
            onPress={() => {
              setChosen(key);
              setHasChange(true);
            }}
          />
        ))}
      </RowGroup>
    </EditorScreen>
  );
}
