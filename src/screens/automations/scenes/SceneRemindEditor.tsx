import { twoDigits } from '@/store/automations/dateTimeUtils';
import type { RuleNotify } from '@/store/types';
import { sceneStrings } from '@/strings';
import { type Recipient, RemindEditor } from '../times/RemindEditor';

interface SceneRemindEditorProps {
  notify?: RuleNotify;
  /** Who is reminded. */
  user: Recipient;
  onDone?: (notify?: RuleNotify) => void;
}

export const SceneRemindEditor = ({ notify, user, onDone }: SceneRemindEditorProps) => (
  <RemindEditor
    title={sceneStrings.settingScene}
    errorContentIsNull={sceneStrings.errorContentIsNull}
    notify={notify}
    onDone={(reminder) =>
      onDone?.(
        reminder && {
          push: [user.email || user.phone || ''],
          sms: [],
          email: [],
          content: reminder.content,
          before: twoDigits(reminder.minutes),
        },
      )
    }
  />
);
