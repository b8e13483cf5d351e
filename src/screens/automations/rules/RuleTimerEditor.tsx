import { ruleStrings } from '@/strings';
import { TimerEditor, type TimerEditorProps } from '../times/TimerEditor';

/** The hours between which a rule holds; they may reach over midnight. */
export const RuleTimerEditor = (props: TimerEditorProps) => (
  <TimerEditor
    {...props}
    title={ruleStrings.settingRule}
    times={[
      { title: ruleStrings.timeStart, shown: 'starttime', change: (starttime) => ({ starttime }) },
      { title: ruleStrings.timeEnd, shown: 'endtime', change: (endtime) => ({ endtime }) },
    ]}
  />
);
