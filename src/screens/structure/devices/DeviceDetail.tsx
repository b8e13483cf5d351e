import { useState } from 'react';
import { Keyboard } from 'react-native';
import { changeIcon, renameDevice } from '@/cards/deviceManagement/changeDevice';
import { getDefaultIconDevice, getDeviceName, getIconByTypeForSetting } from '@/devices';
import { navigation } from '@/handles/navigation';
import { useCanEdit } from '@/store/hooks';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { Body, ButtonLabelBorder, CustomNavBar, Row, RowGroup, RowInput, TabView } from '@/ui';
import { useUnsavedWarning } from '@/ui/editing/unsavedChanges';
import { useDraft } from '@/ui/editing/useDraft';
import { ZwaveAdvancedTab } from '../zwave/ZwaveAdvancedTab';
import { DeviceDetailRows, useDeviceDetail } from './DeviceDetailRows';
import { TabPage } from './TabPage';

const toForm = (device: DeviceRecord) => ({ name: getDeviceName(device) });

interface DeviceDetailProps {
  device: DeviceRecord;
  /** Called after the user has left the screen. */
  onBack?: () => void;
}

/** Details of a device in the settings, where its name and icon can be changed. */
export function DeviceDetail({ device: passedDevice, onBack }: DeviceDetailProps) {
  const device = useDeviceDetail(passedDevice);
  const canEdit = useCanEdit();
  const { draft, setDraft, hasChanged, markSaved } = useDraft(passedDevice, toForm);
  const name = draft.name.trim();
  const [tab, setTab] = useState(0);

  useUnsavedWarning(hasChanged);

  const canChangeIcon = canEdit && getIconByTypeForSetting(device).length > 0;
  const openIconPicker = () =>
    navigation.open('deviceSettingIcon', {
      device,
      onChangeDeviceIcon: async (iconkey) => {
        if ((await changeIcon(passedDevice, iconkey)).canClose) navigation.back();
      },
    });

  const leave = () => {
    Keyboard.dismiss();
    navigation.back();
    onBack?.();
  };
  const save = async () => {
    Keyboard.dismiss();
    const { isDone, isGone } = await renameDevice(passedDevice, name);
    if (isDone) {
      setDraft(() => ({ name }));
      markSaved({ name });
    } else if (isGone) leave();
  };
  const renderRight = () => (
    <ButtonLabelBorder title={deviceStrings.done} disable={!hasChanged || !name} onPress={save} />
  );

  return (
    <Body rightImage paddingLeft={false}>
      <CustomNavBar
        title={getDeviceName(passedDevice)}
        onLeft={onBack && leave}
        renderRight={canEdit && tab === 0 ? renderRight : undefined}
      />
      <TabView
        onChangeTab={({ i }) => {
          Keyboard.dismiss();
          setTab(i);
        }}
      >
        <TabPage key="facts" tabLabel={deviceStrings.infomation}>
          <RowGroup>
            <RowInput
              leftTitle={deviceStrings.name}
              placeholder={deviceStrings.inputNameDevice}
              value={draft.name}
              editable={canEdit}
              returnKeyType="done"
              onChangeText={(text) => setDraft(() => ({ name: text }))}
            />
          </RowGroup>
          <DeviceDetailRows
            device={device}
            roomLabel={deviceStrings.room}
            iconRow={
              <Row
                leftIconName={getDefaultIconDevice(device)}
                leftTitle={deviceStrings.icon}
                rightIconName={canChangeIcon ? 'chevron-right' : undefined}
                onPress={canChangeIcon ? openIconPicker : undefined}
              />
            }
          />
        </TabPage>
        {device.brigde_key === 'zwave' && (
          <ZwaveAdvancedTab key="advanced" tabLabel={deviceStrings.advanced} device={device} />
        )}
      </TabView>
    </Body>
  );
}
