import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { connection } from '@/connection';
import {
  getDefaultIconDevice,
  getDeviceName,
  getStatusDeviceFromVal,
  getStatusDeviceIR,
  getStatusFromExecution,
  isIr,
} from '@/devices';
import { hasSucceeded, runUnderVeil } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import type { OutputAction } from '@/store/automations/outputActions';
import { useAppSelector, useCanEdit } from '@/store/hooks';
import { getListScheduleOfDeviceWithInfo, type ScheduleFullInfo } from '@/store/selectors/scheduleSelectors';
import type { DeviceRecord } from '@/store/types';
import { scheduleStrings } from '@/strings';
import { ButtonIcon, ButtonLabelBorder, EditorScreen, FormRow, Row, RowSwitch } from '@/ui';
import { EmptyNote } from '@/ui/lists/EmptyNote';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { SwipeList } from '@/ui/lists/SwipeList';
import { common } from '@/ui/theme';
import { uiStrings } from '@/ui/uiStrings';

interface ScheduleListProps {
  /** A device, or the action of one of its schedules. */
  device: DeviceRecord | OutputAction;
  /** The picker that led here, which closes together with the list. */
  fromScene?: string;
}

/** When a device does something by itself. */
export function ScheduleList({ device, fromScene }: ScheduleListProps) {
  useAppSelector(({ config }) => config.language);
  const schedules = useAppSelector((state) => getListScheduleOfDeviceWithInfo(state, device));
  const canEdit = useCanEdit();
  const [isEditing, setIsEditing] = useState(false);

  const renderRight = () => (
    <View style={styles.actions}>
      {schedules.length > 0 && (
        <ButtonLabelBorder
          title={isEditing ? scheduleStrings.cancel : scheduleStrings.edit}
          onPress={() => setIsEditing(!isEditing)}
        />
      )}
      {!isEditing && (
        <ButtonIcon
          iconName="add"
          accessibilityLabel={uiStrings.add}
          onPress={() => navigation.open('addOrEditSchedule', { device })}
        />
      )}
    </View>
  );
  const renderItem = (schedule: ScheduleFullInfo) => {
    const output = schedule.out?.devices?.[0];
    const look = {
      borderRadius: true,
      leftIconName: getDefaultIconDevice(output),
      leftTitle: schedule.in?.schedule?.starttime,
      subTitle: `${scheduleStrings.status}: ${statusOf(output)}`,
    } as const;
    if (!canEdit) return <Row {...look} />;
    if (!isEditing) {
      return (
        <RowSwitch
          {...look}
          isCheck={Number(schedule.enable) === 1}
          onChange={({ checked }) => turn(schedule, checked)}
        />
      );
    }
    const open = () =>
      navigation.open('addOrEditSchedule', { schedule, device, onBack: () => setIsEditing(false) });
    return <FormRow {...look} onPress={open} />;
  };

  return (
    <EditorScreen
      title={getDeviceName(device)}
      tabLabel={scheduleStrings.scheduleList}
      onBack={
        fromScene === 'chooseDeviceSettingSchedule' ? () => navigation.jump('listScheduleDevice') : undefined
      }
      renderRight={canEdit ? renderRight : undefined}
      isList
    >
      <SwipeList
        items={schedules}
        keyOf={({ ruleid }) => String(ruleid)}
        renderItem={renderItem}
        empty={<EmptyNote text={emptyStrings.schedules} canAdd={canEdit} />}
        actionOf={canEdit && !isEditing ? removalOf : undefined}
      />
    </EditorScreen>
  );
}

function statusOf(output?: OutputAction): string {
  if (!output) return '';
  if (output.type === 'COOKER') return getStatusFromExecution(output) ?? '';
  return isIr(output) ? getStatusDeviceIR(output) : getStatusDeviceFromVal(output, output.states);
}

/** The hub gets the whole schedule, without what the list knows of its device. */
function turn({ out, ...schedule }: ScheduleFullInfo, isOn: boolean): void {
  const devices = out?.devices?.map(({ devid, remoteid, delay, execution }) => ({
    devid,
    ...(remoteid !== undefined && { remoteid }),
    delay,
    execution,
  }));
  connection.addOrEditRule([{ ...schedule, enable: isOn ? 1 : 0, out: { ...out, devices } }]).catch(() => {});
}

const removalOf = ({ ruleid }: ScheduleFullInfo) => ({
  title: scheduleStrings.delete,
  backgroundColor: common().STATUS_LOST_CONNECT_COLOR,
  onPress: () => runUnderVeil(() => connection.deleteRules([ruleid]), { isDone: hasSucceeded }),
});

const styles = StyleSheet.create({ actions: { flexDirection: 'row', alignItems: 'center', gap: 4 } });
