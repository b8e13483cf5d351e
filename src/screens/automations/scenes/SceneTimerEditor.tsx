import { sceneStrings } from '@/strings';
import { TimerEditor, type TimerEditorProps } from '../times/TimerEditor';

/** Edits the time of day at which a scene runs. It is stored as both the start and the end time. */
export const SceneTimerEditor = (props: TimerEditorProps) => (
  <TimerEditor
    {...props}
    title={sceneStrings.settingScene}
    times={[
      {
        title: sceneStrings.setTimer,
        field: 'starttime',
        change: (time) => ({ starttime: time, endtime: time }),
      },
    ]}
  />
);
