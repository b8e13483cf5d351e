import { ruleStrings } from '@/strings';
import { TimerEditor, type TimerEditorProps } from '../times/TimerEditor';

/** Edits the hours during which a rule is active. They may extend past midnight. */
export const RuleTimerEditor = (props: TimerEditorProps) => (
  <TimerEditor
    {...props}
    title={ruleStrings.settingRule}
    times={[
      { title: ruleStrings.timeStart, field: 'starttime', change: (starttime) => ({ starttime }) },
      { title: ruleStrings.timeEnd, field: 'endtime', change: (endtime) => ({ endtime }) },
    ]}
  />
);
