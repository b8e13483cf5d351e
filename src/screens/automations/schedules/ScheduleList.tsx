import { useReducer, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { connection } from '@/connection';
import { getDefaultIconDevice, getDeviceName } from '@/devices';
import { hasSucceeded, runInBackground, runWithLoading } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import type { OutputAction } from '@/store/automations/outputActions';
import { getLatestRecord } from '@/store/edits/sentChanges';
import { useAppSelector, useAppStore, useCanEdit } from '@/store/hooks';
import { getListScheduleOfDeviceWithInfo, type ScheduleFullInfo } from '@/store/selectors/scheduleSelectors';
import type { DeviceRecord } from '@/store/types';
import { scheduleStrings } from '@/strings';
import { ButtonIcon, ButtonLabelBorder, EditorScreen, FormRow, Row, RowSwitch } from '@/ui';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { SwipeList } from '@/ui/lists/SwipeList';
import { common } from '@/ui/theme';
import { uiStrings } from '@/ui/uiStrings';
import { formatOutput } from '../outputs/formatOutput';

interface ScheduleListProps {
  /** The device's record, or one of its scheduled actions, which contains the device's ids. */
  device?: DeviceRecord | OutputAction;
  /** Route key of the picker that opened the list. Going back then closes the picker as well. */
  fromScene?: string;
}

/** Lists the schedules of a device. Users who may edit can add, change, enable and delete them. */
export function ScheduleList({ device, fromScene }: ScheduleListProps) {
  const schedules = useAppSelector((state) => getListScheduleOfDeviceWithInfo(state, device));
  const canEdit = useCanEdit();
  const store = useAppStore();
  const [isEditing, setIsEditing] = useState(false);
  // Leaves edit mode when the last schedule is deleted, possibly by another user.
  if (isEditing && schedules.length === 0) setIsEditing(false);
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  /** Returns the stored record of a schedule, without the fields that the list adds about the device. */
  const getStoredSchedule = (schedule: ScheduleFullInfo) =>
    getLatestRecord(store.getState(), 'rules', schedule.ruleid) ?? schedule;
  const setEnabled = async (schedule: ScheduleFullInfo, isOn: boolean) => {
    const stored = getStoredSchedule(schedule);
    const request = () => connection.addOrEditRule([{ ...stored, enable: isOn ? 1 : 0 }], stored);
    // The switch moves at once. If the change fails, another render moves it back.
    if (!(await runInBackground(request))) redraw();
  };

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
    const rowProps = {
      borderRadius: true,
      leftIconName: getDefaultIconDevice(output),
      leftTitle: schedule.in?.schedule?.starttime,
      subTitle: `${scheduleStrings.status}: ${output ? formatOutput(output) : ''}`,
    } as const;
    if (!canEdit) return <Row {...rowProps} />;
    if (!isEditing) {
      return (
        <RowSwitch
          {...rowProps}
          isCheck={Number(schedule.enable) === 1}
          onChange={({ checked }) => setEnabled(schedule, checked)}
        />
      );
    }
    const open = () =>
      navigation.open('addOrEditSchedule', {
        schedule: getStoredSchedule(schedule),
        device,
        onBack: () => setIsEditing(false),
      });
    return <FormRow {...rowProps} onPress={open} />;
  };

  return (
    <EditorScreen
      title={device ? getDeviceName(device) : scheduleStrings.scheduleDevice}
      tabLabel={scheduleStrings.scheduleList}
      onBack={
        fromScene === 'chooseDeviceSettingSchedule' ? () => navigation.jump('listScheduleDevice') : undefined
      }
      renderRight={canEdit ? renderRight : undefined}
      isList
    >
      <SwipeList
        items={schedules}
        getKey={({ ruleid }) => String(ruleid)}
        renderItem={renderItem}
        empty={<EmptyListMessage text={emptyStrings.schedules} canAdd={canEdit} />}
        getAction={canEdit && !isEditing ? getRemovalAction : undefined}
      />
    </EditorScreen>
  );
}

const getRemovalAction = ({ ruleid }: ScheduleFullInfo) => ({
  title: scheduleStrings.delete,
  backgroundColor: common().STATUS_LOST_CONNECT_COLOR,
  onPress: () => runWithLoading(() => connection.deleteRules([ruleid]), { isDone: hasSucceeded }),
});

const styles = StyleSheet.create({ actions: { flexDirection: 'row', alignItems: 'center', gap: 4 } });
