import { useState } from 'react';
import { getDefaultIconDevice, getIconByTypeForSetting } from '@/devices';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { ChoiceRow, EditorScreen, RowBlock } from '@/ui';
import { useIsOther } from '@/ui/panes/useIsOther';

interface DeviceIconPickerProps {
  device: DeviceRecord;
  /** Gets the icon's key, and closes the picker once it is stored. */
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
      isUnsaved={useIsOther(chosen)}
      onDone={() => chosen && onChangeDeviceIcon?.(chosen)}
    >
      <RowBlock>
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
      </RowBlock>
    </EditorScreen>
  );
}
