import { useState } from 'react';
import { getDeviceName } from '@/devices';
import { navigation } from '@/handles/navigation';
import { formatTimeOfDay, getStringShortTime } from '@/store/automations/dateTimeUtils';
import {
  createOutputAction,
  type OutputAction,
  withExecution,
  withTargetStates,
} from '@/store/automations/outputActions';
import { formatRepeat } from '@/store/automations/repeatSummary';
import {
  type AutomationForm,
  createAutomation,
  RULE_TYPE,
  toAutomationForm,
  toStoredAutomation,
} from '@/store/automations/ruleForm';
import { useAppSelector, useAppStore, useCanEdit } from '@/store/hooks';
import { getListDevice } from '@/store/selectors/deviceSelectors';
import type { DeviceRecord, RuleNotify, RuleRecord, TimerWindow } from '@/store/types';
import { sceneStrings, scheduleStrings } from '@/strings';
import { DeleteButton, EditorScreen, FormRow, RowGroup, RowLabel } from '@/ui';
import { useDraft } from '@/ui/editing/useDraft';
import { useDebouncedPress } from '@/ui/press/useDebouncedPress';
import { formatOutput } from '../outputs/formatOutput';
import { DeviceStateEditor } from '../targets/DeviceStateEditor';
import { useTimePicker } from '../times/useTimePicker';
import { deleteAutomation, useSaveAutomation } from '../useSaveAutomation';

interface ScheduleEditorProps {
  /** A stored schedule. */
  schedule?: RuleRecord;
  /** The device of a new schedule. */
  device?: DeviceRecord | OutputAction;
  /** Called after the schedule has been saved or deleted. */
  onBack?: () => void;
}

/** Creates, edits or deletes a schedule. */
export function ScheduleEditor({ schedule: stored, device, onBack }: ScheduleEditorProps) {
  const user = useAppSelector(({ config }) => config.userInfo);
  const canEdit = useCanEdit();
  const store = useAppStore();
  const send = useSaveAutomation();
  const { picker, pickTime } = useTimePicker();
  const [isPanning, setIsPanning] = useState(false);
  const {
    draft: schedule,
    setDraft: setSchedule,
    opened,
    hasChanged,
  } = useDraft(stored, () =>
    stored ? toAutomationForm(stored, getListDevice(store.getState())) : createSchedule(device),
  );
  const [output, ...others] = schedule.out.devices;

  const changeTime = (fields: Partial<TimerWindow>) =>
    setSchedule((last) => ({
      ...last,
      in: { ...last.in, schedule: { ...last.in.schedule, ...fields } },
    }));
  const changeOut = (fields: Partial<AutomationForm['out']>) =>
    setSchedule((last) => ({ ...last, out: { ...last.out, ...fields } }));

  const save = async () => {
    const record = toStoredAutomation(schedule);
    const texts = { added: scheduleStrings.successAddSchedule, edited: scheduleStrings.successEditSchedule };
    if (await send(record, opened, texts)) onBack?.();
  };
  const saveSoon = useDebouncedPress(save);
  const removeSchedule = async ({ ruleid }: RuleRecord) => {
    if (await deleteAutomation(ruleid, scheduleStrings.successDeleteSchedule)) onBack?.();
  };

  const { starttime, repeat } = schedule.in.schedule ?? {};
  const summary = formatRepeat(repeat);
  const { notify } = schedule.out;
  return (
    <EditorScreen
      title={device ? getDeviceName(device) : scheduleStrings.scheduleDevice}
      tabLabel={scheduleStrings.detailSchedule}
      onDone={canEdit ? saveSoon : undefined}
      // A schedule can't be saved once its device has been deleted.
      isUnchanged={!output}
      isUnsaved={canEdit && hasChanged}
      isScrollEnabled={!isPanning}
      overlay={picker}
    >
      <RowGroup>
        <FormRow
          isLocked={!canEdit}
          leftTitle={scheduleStrings.timer}
          rightTitle={getStringShortTime(starttime)}
          onPress={() => pickTime(starttime, (time) => changeTime({ starttime: time, endtime: time }))}
        />
        <FormRow
          isLocked={!canEdit}
          leftTitle={scheduleStrings.repeat}
          // Days and dates need the whole width, so they are shown below the title.
          {...(summary === undefined ? { rightTitle: scheduleStrings.none } : { subTitle: summary })}
          onPress={() =>
            navigation.open('scheduleRepeat', {
              repeat,
              onDone(changed) {
                navigation.back();
                changeTime({ repeat: changed });
              },
            })
          }
        />
        <FormRow
          isLocked={!canEdit}
          leftTitle={scheduleStrings.remind}
          {...getReminderRow(notify)}
          onPress={() =>
            navigation.open('scheduleRemind', {
              notify,
              user,
              onDone(changed) {
                navigation.back();
                changeOut({ notify: changed });
              },
            })
          }
        />
      </RowGroup>
      {output && !canEdit && (
        <RowGroup>
          <FormRow isLocked leftTitle={scheduleStrings.status} rightTitle={formatOutput(output)} />
        </RowGroup>
      )}
      {output && canEdit && (
        <>
          <RowLabel leftTitle={scheduleStrings.status} />
          <DeviceStateEditor
            // `DeviceStateEditor` reads the action only on mount. The key mounts it again when another user has changed
            // the action.
            key={JSON.stringify(opened?.out?.devices?.[0]?.execution)}
            device={output}
            isSchedule
            onChangeVal={(states) => changeOut({ devices: [withTargetStates(output, states), ...others] })}
            onChangeExecution={(execution) =>
              changeOut({ devices: [withExecution(output, execution), ...others] })
            }
            onPan={setIsPanning}
          />
        </>
      )}
      {canEdit && stored && (
        <DeleteButton title={scheduleStrings.deleteSchedule} onPress={() => removeSchedule(stored)} />
      )}
    </EditorScreen>
  );
}

function createSchedule(device?: ScheduleEditorProps['device']): AutomationForm {
  const now = formatTimeOfDay();
  return {
    ...createAutomation(RULE_TYPE.schedule),
    in: { schedule: { starttime: now, endtime: now } },
    // `device` may be an action from another schedule. Its delay is removed, because this editor doesn't show delays.
    out: { devices: device ? [{ ...createOutputAction(device as OutputAction), delay: 0 }] : [] },
  };
}

function getReminderRow(notify?: RuleNotify): { rightTitle: string; subTitle?: string } {
  if (!notify) return { rightTitle: scheduleStrings.none };
  const minutes = Number.parseInt(String(notify.before), 10) || 0;
  return {
    rightTitle: sceneStrings.minutesBefore(minutes),
    subTitle: notify.content,
  };
}
