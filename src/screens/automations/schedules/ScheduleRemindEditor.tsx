import type { RuleNotify } from '@/store/types';
import { scheduleStrings } from '@/strings';
import { type Recipient, RemindEditor } from '../times/RemindEditor';

interface ScheduleRemindEditorProps {
  notify?: RuleNotify;
  /** Who is reminded by a new reminder. */
  user: Recipient;
  onDone?: (notify?: RuleNotify) => void;
}

export const ScheduleRemindEditor = ({ notify, user, onDone }: ScheduleRemindEditorProps) => (
  <RemindEditor
    title={scheduleStrings.settingSchedule}
    errorContentIsNull={scheduleStrings.errorContentIsNull}
    notify={notify}
    onDone={(reminder) => {
      const base = notify ?? { push: [user.email || user.phone || ''], sms: [], email: [] };
      onDone?.(reminder && { ...base, content: reminder.content, before: reminder.minutes });
    }}
  />
);
