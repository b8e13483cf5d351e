import { sceneStrings } from '@/strings';
import { TimerEditor, type TimerEditorProps } from '../times/TimerEditor';

/** A scene runs at one time of day: its window starts and ends there. */
export const SceneTimerEditor = (props: TimerEditorProps) => (
  <TimerEditor
    {...props}
    title={sceneStrings.settingScene}
    times={[
      {
        title: sceneStrings.setTimer,
        shown: 'starttime',
        change: (time) => ({ starttime: time, endtime: time }),
      },
    ]}
  />
);
