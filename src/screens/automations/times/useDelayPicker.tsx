import { useRef } from 'react';
import { splitSeconds } from '@/store/automations/dateTimeUtils';
import { ruleStrings } from '@/strings';
import { TimePicker } from '@/ui';
import type { TimePickerHandle } from '@/ui/timePicker/TimePicker';

/** A picker for a duration in hours, minutes and seconds. The screen has to render `picker` over its page. */
export function useDelayPicker() {
  const handle = useRef<TimePickerHandle>(null);
  return {
    picker: (
      <TimePicker
        ref={handle}
        fulltime
        pickerTitleText={ruleStrings.selectTimer}
        pickerConfirmBtnText={ruleStrings.confirm}
        pickerCancelBtnText={ruleStrings.cancel}
        hourTitle={ruleStrings.hour}
        minuteTitle={ruleStrings.minute}
        secondTitle={ruleStrings.second}
      />
    ),
    pickDelay(from: number, onPick: (seconds: number) => void) {
      const { hours, minutes, seconds } = splitSeconds(from);
      handle.current?.show({
        currentHour: hours,
        currentMinute: minutes,
        currentSecond: seconds,
        onConfirm: (values) => onPick(3600 * values[0] + 60 * values[2] + Number(values[4])),
      });
    },
  };
}
