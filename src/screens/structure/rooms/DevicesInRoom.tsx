import { useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { DeviceSelect } from '@/cards';
import { isRemote, moveDevices, UNASSIGNED_ID } from '@/cards/deviceManagement/moveDevices';
import { LiveDevice } from '@/cards/live/LiveDevice';
import { TileSections } from '@/cards/tile/TileGrid';
import { getDefaultIconDevice, getDeviceName } from '@/devices';
import { showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { getDeviceKey } from '@/store/automations/outputActions';
import { useAppSelector, useCanEdit } from '@/store/hooks';
import { statusDeviveSelector } from '@/store/selectors/deviceSelectors';
import { getListDeviceInRoom } from '@/store/selectors/roomSelectors';
import type { DeviceRecord, RoomRecord } from '@/store/types';
import { groupStrings } from '@/strings';
import { ButtonIcon, ButtonLabelBorder, EditorScreen } from '@/ui';
import { CustomLayoutSpring } from '@/ui/motion/layoutAnimations';

/** The devices in a room. They can be switched, removed from the room, and added to it. */
export function DevicesInRoom({ room }: { room: RoomRecord }) {
  const devices = useAppSelector((state) => getListDeviceInRoom(state, { room }));
  const [canEdit] = useState(useCanEdit());
  const [chosen, setChosen] = useState<DeviceRecord[]>();
  const isEditing = !!chosen && devices.length > 0;

  const changeSelection = (next: DeviceRecord[] | undefined) => {
    LayoutAnimation.configureNext(CustomLayoutSpring);
    setChosen(next);
  };
  const remove = () => {
    if (!chosen?.length) {
      showMessage(groupStrings.errorNotSelectDevice);
      return;
    }
    const done = { devices: groupStrings.deleteDeviceInRoomSuccess };
    void Promise.all(moveDevices(chosen, UNASSIGNED_ID, done)).then(
      (results) => results.every(({ canClose }) => canClose) && changeSelection(undefined),
    );
  };

  const renderRight = () => (
    <View style={styles.buttons}>
      {devices.length > 0 && (
        <ButtonLabelBorder
          title={isEditing ? groupStrings.removeRoom : groupStrings.edit}
          onPress={isEditing ? remove : () => changeSelection([])}
        />
      )}
      {isEditing ? (
        <ButtonLabelBorder title={groupStrings.cancel} onPress={() => changeSelection(undefined)} />
      ) : (
        <ButtonIcon
          iconName="add"
          accessibilityLabel={groupStrings.addDevices}
          onPress={() => addDevices(room)}
        />
      )}
    </View>
  );

  return (
    <EditorScreen
      title={room.name}
      tabLabel={groupStrings.devicesInRoom}
      renderRight={canEdit ? renderRight : undefined}
      isList
    >
      <TileSections
        sections={[{ key: 'all', items: devices }]}
        canAdd={canEdit}
        renderTile={(device, width) =>
          isEditing ? (
            <ChoiceTile
              device={device}
              width={width}
              isChosen={chosen.some((other) => getDeviceKey(other) === getDeviceKey(device))}
              onChange={(isChosen) =>
                setChosen((before = []) => [
                  ...before.filter((other) => getDeviceKey(other) !== getDeviceKey(device)),
                  ...(isChosen ? [device] : []),
                ])
              }
            />
          ) : (
            <LiveDevice device={device} width={width} moreMenu={false} />
          )
        }
      />
    </EditorScreen>
  );
}

interface ChoiceTileProps {
  device: DeviceRecord;
  width: number;
  isChosen: boolean;
  onChange: (isChosen: boolean) => void;
}

function ChoiceTile({ device, width, isChosen, onChange }: ChoiceTileProps) {
  const states = useAppSelector((state) => statusDeviveSelector(state, device));
  return (
    <DeviceSelect
      width={width}
      iconName={getDefaultIconDevice(device, states)}
      deviceName={getDeviceName(device)}
      onlyOneSelect
      isSelect={isChosen}
      onChangeSelect={() => onChange(!isChosen)}
    />
  );
}

const addDevices = (room: RoomRecord) =>
  navigation.open('selectListDevice', {
    typeSelect: 'room',
    withOutRoom: room,
    onDoneSelectDevice(devices) {
      const text = groupStrings.addDevicesToRoomSuccess;
      // Devices and remotes are moved by separate requests. Only one of the requests shows a banner.
      const done = devices.every(isRemote) ? { remotes: text } : { devices: text };
      void Promise.all(moveDevices(devices, room.roomid, done)).then((results) => {
        if (results.every(({ canClose }) => canClose)) navigation.back();
      });
    },
  });

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', alignItems: 'center', gap: 4 } });
