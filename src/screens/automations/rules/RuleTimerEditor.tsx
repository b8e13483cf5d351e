import { ruleStrings } from '@/strings';
import { TimerEditor, type TimerEditorProps } from '../times/TimerEditor';

/** Edits the hours during which a rule is active. They may extend past midnight. */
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
