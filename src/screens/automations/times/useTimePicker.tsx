import { useRef } from 'react';
import { formatTimeOfDay, getTime } from '@/store/automations/dateTimeUtils';
import { ruleStrings } from '@/strings';
import { TimePicker } from '@/ui';
import type { TimePickerHandle } from '@/ui/timePicker/TimePicker';

/** A picker for a time of day such as "07:05". The screen has to render `picker` over its page. */
export function useTimePicker() {
  const handle = useRef<TimePickerHandle>(null);
  return {
    picker: (
      <TimePicker
        ref={handle}
        pickerTitleText={ruleStrings.selectTimer}
        pickerConfirmBtnText={ruleStrings.confirm}
        pickerCancelBtnText={ruleStrings.cancel}
        hourTitle={ruleStrings.hour}
        minuteTitle={ruleStrings.minute}
      />
    ),
    pickTime(from: string | undefined, onPick: (time: string) => void) {
      const now = getTime();
      const [hour, minutes] = from ? from.split(':').map(Number) : [now.hour, now.minutes];
      handle.current?.show({
        currentHour: hour,
        currentMinute: minutes,
        onConfirm: (values) =>
          onPick(formatTimeOfDay({ hour: Number(values[1]), minutes: Number(values[3]) })),
      });
    },
  };
}
