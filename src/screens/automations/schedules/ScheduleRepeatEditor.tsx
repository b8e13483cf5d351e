import { useRef, useState } from 'react';
import { LayoutAnimation } from 'react-native';
import { getDateString, padTwoDigits } from '@/store/automations/dateTimeUtils';
import { formatRepeatDays, parseRepeatDays } from '@/store/automations/repeatSummary';
import type { RepeatSpec } from '@/store/types';
import { scheduleStrings } from '@/strings';
import { ActionSheet, ChoiceRow, EditorScreen, FormRow, RowGroup, RowInput, RowSwitch } from '@/ui';
import { Calendar } from '@/ui/calendar/Calendar';
import { useHasChanged } from '@/ui/editing/useHasChanged';
import { CustomLayoutLinear } from '@/ui/motion/layoutAnimations';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import { common } from '@/ui/theme';
import { WeekdayRows } from '../times/WeekdayRows';

interface ScheduleRepeatEditorProps {
  repeat?: RepeatSpec;
  /** Called with the edited repetition, or with undefined if the schedule runs once. Has to close the screen. */
  onDone?: (repeat?: RepeatSpec) => void;
}

const EVERY_DAY = '1111111';

/** Edits how a schedule repeats: on days of the week, or for a number of days from a start date. */
export function ScheduleRepeatEditor({ repeat, onDone }: ScheduleRepeatEditorProps) {
  const [isOn, setIsOn] = useState(!!repeat);
  const [isByWeek, setIsByWeek] = useState(Number(repeat?.type ?? 0) === 0);
  const [days, setDays] = useState(() => parseRepeatDays(repeat ? repeat.date : EVERY_DAY));
  const [startAndLength, setStartAndLength] = useState(() => ({
    ...getDateString(),
    after: 0,
    ...repeat?.abouttime,
  }));
  const [hasChange, setHasChange] = useState(false);
  const calendar = useRef<SheetHandle>(null);

  const applyChange = (change: () => void) => {
    setHasChange(true);
    change();
  };
  const applyAnimated = (change: () => void) => {
    LayoutAnimation.configureNext(CustomLayoutLinear);
    applyChange(change);
  };
  const spec = isByWeek ? { type: 0, date: formatRepeatDays(days) } : { type: 1, date: EVERY_DAY };
  const chosen = isOn ? { ...spec, abouttime: startAndLength } : undefined;

  const { day, month, year, after } = startAndLength;
  return (
    <EditorScreen
      title={scheduleStrings.settingSchedule}
      tabLabel={scheduleStrings.timer}
      isUnchanged={!hasChange}
      isUnsaved={useHasChanged(chosen)}
      onDone={() => onDone?.(chosen)}
      overlay={
        <ActionSheet
          ref={calendar}
          renderMiddle={() => (
            <Calendar
              value={{ day: Number(day), month: Number(month), year: Number(year) }}
              onChange={(chosen) => {
                calendar.current?.hide();
                applyAnimated(() =>
                  setStartAndLength({
                    ...startAndLength,
                    day: padTwoDigits(chosen.day),
                    month: padTwoDigits(chosen.month),
                    year: String(chosen.year),
                  }),
                );
              }}
            />
          )}
          bottomTitle={scheduleStrings.cancel}
          defaultWidth
        />
      }
    >
      <RowGroup>
        <RowSwitch
          leftTitle={scheduleStrings.repeat}
          isCheck={isOn}
          onChange={({ checked }) => applyAnimated(() => setIsOn(checked))}
        />
      </RowGroup>
      {isOn && (
        <>
          <RowGroup>
            <ChoiceRow
              leftTitle={scheduleStrings.repeatByWeek}
              isActive={isByWeek}
              onPress={() => applyAnimated(() => setIsByWeek(true))}
            />
            <ChoiceRow
              leftTitle={scheduleStrings.repeatAbouttime}
              isActive={!isByWeek}
              onPress={() => applyAnimated(() => setIsByWeek(false))}
            />
          </RowGroup>
          <RowGroup>
            {isByWeek ? (
              <WeekdayRows days={days} onChange={(next) => applyChange(() => setDays(next))} />
            ) : (
              <>
                <FormRow
                  leftTitle={scheduleStrings.beginday}
                  rightTitle={`${day}/${month}/${year}`}
                  // A larger font would push the year off a narrow screen.
                  rightTitleStyle={{ fontSize: common().FONT_SIZE_CONTENT }}
                  onPress={() => calendar.current?.show()}
                />
                <RowInput
                  leftTitle={scheduleStrings.afterDay}
                  leftRightRatio={false}
                  placeholder={scheduleStrings.afterOfDay}
                  keyboardType="numeric"
                  returnKeyType="done"
                  selectTextOnFocus
                  maxLength={3}
                  value={String(after)}
                  onChangeText={(text) =>
                    applyChange(() =>
                      setStartAndLength({
                        ...startAndLength,
                        after: String(Math.max(Number.parseInt(text, 10) || 0, 0)),
                      }),
                    )
                  }
                />
              </>
            )}
          </RowGroup>
        </>
      )}
    </EditorScreen>
  );
}
