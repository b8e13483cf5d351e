import { scheduleStrings } from '@/strings';
import { RemindEditor, type ReminderProps } from '../times/RemindEditor';

export const ScheduleRemindEditor = (props: ReminderProps) => (
  <RemindEditor
    {...props}
    title={scheduleStrings.settingSchedule}
    errorContentIsNull={scheduleStrings.errorContentIsNull}
    formatMinutes={(minutes) => minutes}
  />
);
