/*
 * Edits a local copy of the stored alarm sound: the number of alarms, the chosen sound and its
 * volume. The rows and the action sheet merge their values into this copy, and the hub learns of
 * them only when the save button passes the whole copy to `save`. The copy is taken on the first
 * render, so later reports from the hub don't alter it.
 */
import { useRef, useState } from 'react';
import type { AudioAlarm } from '@/store/protocol/cameraConfig';
import { cameraStrings } from '@/strings';
import { ActionSheet, FormRow, RowGroup } from '@/ui';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import { LevelRow, NumberRow } from './SettingRows';
import { SettingsPage } from './SettingsPage';
import { type CameraProps, useCameraDevice } from './useCameraDevice';

/** Settings of the camera's alarm sound. */
export function AudioAlarmEditor({ camera }: CameraProps) {
  const { config, save } = useCameraDevice(camera);
  const [audioAlarm, setAudioAlarm] = useState(config?.TriggerConfig?.AudioAlarm ?? {});
  const sheet = useRef<SheetHandle>(null);
  // Merges into the latest state instead of the rendered one, so two changes before the next
  // render both survive.
  const change = (changed: AudioAlarm) => setAudioAlarm((latest) => ({ ...latest, ...changed }));

  const { alarmTimes, audioID, audioVolume, audioList = [] } = audioAlarm;
  // Compares as text, so a stored 2 finds the sound "2". Without a match the index is -1: the row
  // shows "-", while the sheet gets 0.
  const chosenIndex = audioList.findIndex((sound) => String(sound.audioID) === String(audioID));
  return (
    <SettingsPage
      tabLabel={cameraStrings.audioAlarm}
      onSave={() => save('TriggerConfig', { AudioAlarm: audioAlarm })}
      overlay={
        <ActionSheet
          ref={sheet}
          defaultWidth
          options={audioList.map((sound) => ({
            title: sound.audioDescription,
            onPress: () => change({ audioID: sound.audioID }),
          }))}
          renderCheckSelect
          checkSelect={Math.max(chosenIndex, 0)}
          bottomTitle={cameraStrings.cancel}
        />
      }
    >
      <RowGroup>
        <NumberRow
          title={cameraStrings.alarmTimes}
          value={alarmTimes}
          onChange={(value) => change({ alarmTimes: value })}
        />
        <FormRow
          leftTitle={cameraStrings.alarmSoundType}
          rightTitle={audioList[chosenIndex]?.audioDescription ?? '-'}
          onPress={() => sheet.current?.show()}
        />
      </RowGroup>
      <LevelRow
        title={cameraStrings.audioVolume}
        value={audioVolume}
        onChange={(value) => change({ audioVolume: value })}
      />
    </SettingsPage>
  );
}
