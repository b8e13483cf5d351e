import { getStringShortTime } from '@/store/automations/dateTimeUtils';
import { formatRepeat } from '@/store/automations/repeatSummary';
import type { RuleNotify, RuleTrigger } from '@/store/types';
import { sceneStrings } from '@/strings';

export const getTimerTitle = (trigger?: RuleTrigger): string =>
  trigger?.schedule ? getStringShortTime(trigger.schedule.starttime) : sceneStrings.none;

export const getRepeatTitle = (trigger?: RuleTrigger): string | undefined =>
  formatRepeat(trigger?.schedule?.repeat);

/** Returns the lead time and text of a reminder, or "None" if it has no text or no recipients of push messages. */
export function getRemindTitle(notify?: RuleNotify): { rightTitle: string; subTitle?: string } {
  if (!notify?.push?.length || !notify.content) return { rightTitle: sceneStrings.none };
  const minutes = Number.parseInt(String(notify.before), 10) || 0;
  return {
    rightTitle: sceneStrings.minutesBefore(minutes),
    subTitle: notify.content,
  };
}
