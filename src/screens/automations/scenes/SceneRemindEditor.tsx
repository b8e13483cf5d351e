/*
 * Adapts the shared `RemindEditor` to scenes, with their texts and their format for minutes.
 */
import { padTwoDigits } from '@/store/automations/dateTimeUtils';
import { sceneStrings } from '@/strings';
import { RemindEditor, type ReminderProps } from '../times/RemindEditor';

/**
 * The fixed props follow the spread, so they win over the same props from the caller.
 */
export const SceneRemindEditor = (props: ReminderProps) => (
  <RemindEditor
    {...props}
    title={sceneStrings.settingScene}
    errorContentIsNull={sceneStrings.errorContentIsNull}
    formatMinutes={padTwoDigits}
  />
);
