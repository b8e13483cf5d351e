import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { connection } from '@/connection';
import { getDefaultIconDevice, getDeviceName } from '@/devices';
import { hasSucceeded, runWithLoading } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { useAppSelector } from '@/store/hooks';
import { getListSensorShowInRoom } from '@/store/selectors/roomDetailSelectors';
import type { DeviceRecord, Id, RoomRecord } from '@/store/types';
import { deviceInfoStrings } from '@/strings';
import { Body, ButtonLabelBorder, CustomNavBar, Row, TabView } from '@/ui';
import { useUnsavedWarning } from '@/ui/editing/unsavedChanges';
import { useDraft } from '@/ui/editing/useDraft';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { SLOW_PAGE_DEBOUNCE_MS, useDebouncedPress } from '@/ui/press/useDebouncedPress';

type Sensors = NonNullable<RoomRecord['sensors']>;

/** Screen for choosing the sensors whose readings a room shows. */
export function ChooseRoomSensors({ room }: { room: RoomRecord }) {
  const candidates = useAppSelector((state) => getListSensorShowInRoom(state, { room }));
  const { draft: sensors, setDraft: setSensors, opened, hasChanged } = useDraft(room, getSensors);
  useUnsavedWarning(hasChanged);
  const [hasChosen, setHasChosen] = useState(false);

  const choose =
    (reading: keyof Sensors) =>
    ({ devid }: DeviceRecord) => {
      setHasChosen(true);
      setSensors(({ [reading]: chosen, ...others }) =>
        chosen === devid ? others : { ...others, [reading]: devid },
      );
    };
  const save = useDebouncedPress(async () => {
    const { canClose } = await runWithLoading(
      () => connection.addOrEditRoom([{ roomid: room.roomid, sensors }], opened),
      { done: deviceInfoStrings.updateDataSuccess, isDone: hasSucceeded },
    );
    if (canClose) navigation.back();
  }, SLOW_PAGE_DEBOUNCE_MS);

  const renderList = (reading: keyof Sensors, tabLabel: string) => (
    <SensorChoiceList
      key={reading}
      tabLabel={tabLabel}
      devices={candidates[reading]}
      chosen={sensors[reading]}
      onChoose={choose(reading)}
    />
  );
  return (
    <Body rightImage paddingLeft={false}>
      <CustomNavBar
        title={deviceInfoStrings.chooseSensor}
        renderRight={() => (
          <ButtonLabelBorder title={deviceInfoStrings.done} disable={!hasChosen} onPress={save} />
        )}
      />
      <TabView>
        {renderList('temp', deviceInfoStrings.tempSensor)}
        {renderList('humidity', deviceInfoStrings.humiditySensor)}
        {renderList('luminance', deviceInfoStrings.luminanceSensor)}
      </TabView>
    </Body>
  );
}

const getSensors = ({ sensors = {} }: RoomRecord): Sensors => sensors;

interface SensorChoiceListProps {
  tabLabel: string;
  devices: DeviceRecord[];
  chosen?: Id;
  onChoose: (device: DeviceRecord) => void;
}

const SensorChoiceList = ({ devices, chosen, onChoose }: SensorChoiceListProps) => (
  <ScrollView contentContainerStyle={styles.list}>
    {devices.length === 0 && <EmptyListMessage text={emptyStrings.devicesToChoose} />}
    {devices.map((device, index) => (
      <Row
        key={device.devid}
        role="checkbox"
        leftIconName={getDefaultIconDevice(device)}
        leftTitle={getDeviceName(device)}
        isActive={device.devid === chosen}
        firstBorder={index === 0}
        lastBorder={index === devices.length - 1}
        onPress={() => onChoose(device)}
      />
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({ list: { padding: 16 } });
