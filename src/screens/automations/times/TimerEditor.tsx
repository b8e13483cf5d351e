import { useState } from 'react';
import { LayoutAnimation } from 'react-native';
import { formatTimeOfDay, getStringShortTime } from '@/store/automations/dateTimeUtils';
import { formatRepeat, formatRepeatDays, parseRepeatDays } from '@/store/automations/repeatSummary';
import type { TimerWindow } from '@/store/types';
import { ruleStrings } from '@/strings';
import { EditorScreen, FormRow, RowGroup, RowSwitch } from '@/ui';
import { useHasChanged } from '@/ui/editing/useHasChanged';
import { CustomLayoutLinear } from '@/ui/motion/layoutAnimations';
import { useTimePicker } from './useTimePicker';
import { WeekdayRows } from './WeekdayRows';

type Ends = Pick<TimerWindow, 'starttime' | 'endtime'>;

export interface TimerEditorProps {
  schedule?: TimerWindow;
  /** Called with the edited times, or with undefined if the timer is off. Has to close the screen. */
  onDone?: (schedule?: TimerWindow) => void;
}

interface TimerPageProps {
  title: string;
  /** The rows for picking times. `change` returns the fields that a picked time sets. */
  times: { title: string; field: keyof Ends; change: (time: string) => Ends }[];
}

/** Edits the days of the week, and the time at which a scene runs or during which a rule is active. */
export function TimerEditor({ schedule, onDone, title, times }: TimerEditorProps & TimerPageProps) {
  const [isOn, setIsOn] = useState(!!schedule);
  const [edited, setEdited] = useState(
    () => schedule ?? { starttime: formatTimeOfDay(), endtime: formatTimeOfDay() },
  );
  const [hasChange, setHasChange] = useState(false);
  const { picker, pickTime } = useTimePicker();

  const applyAnimated = (change: () => void) => {
    LayoutAnimation.configureNext(CustomLayoutLinear);
    setHasChange(true);
    change();
  };
  // If the stored repetition counts days from a start date, no days of the week are selected.
  const { repeat, ...timerWindow } = edited;
  const isByWeek = Number(repeat?.type ?? 0) === 0;
  const days = parseRepeatDays(isByWeek ? repeat?.date : undefined);
  const setDays = (next: boolean[]) =>
    applyAnimated(() =>
      setEdited({
        ...timerWindow,
        ...(next.some(Boolean) && { repeat: { type: 0, date: formatRepeatDays(next), abouttime: {} } }),
      }),
    );

  return (
    <EditorScreen
      title={title}
      tabLabel={ruleStrings.timer}
      isUnchanged={!hasChange}
      isUnsaved={useHasChanged(isOn && edited)}
      onDone={() => onDone?.(isOn ? edited : undefined)}
      overlay={picker}
    >
      <RowGroup>
        <RowSwitch
          leftTitle={ruleStrings.timer}
          isCheck={isOn}
          onChange={({ checked }) => applyAnimated(() => setIsOn(checked))}
        />
      </RowGroup>
      {isOn && (
        <>
          <RowGroup>
            {times.map(({ title: name, field, change }) => (
              <FormRow
                key={field}
                leftTitle={name}
                rightTitle={getStringShortTime(edited[field])}
                onPress={() =>
                  pickTime(edited[field], (time) => {
                    setHasChange(true);
                    setEdited((last) => ({ ...last, ...change(time) }));
                  })
                }
              />
            ))}
          </RowGroup>
          <RowGroup>
            <RowSwitch
              leftTitle={ruleStrings.repeate}
              subTitle={isByWeek ? undefined : formatRepeat(repeat)}
              isCheck={!isByWeek || days.some(Boolean)}
              onChange={({ checked }) => setDays(days.map(() => checked))}
            />
            {days.some(Boolean) && <WeekdayRows days={days} onChange={setDays} />}
          </RowGroup>
        </>
      )}
    </EditorScreen>
  );
}
