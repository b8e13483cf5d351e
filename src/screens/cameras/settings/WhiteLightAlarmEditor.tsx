/*
 * Edits a local copy of the stored light alarm: its duration, frequency and brightness. The
 * controls merge their fields into the copy, and the save button sends it as one section of
 * `TriggerConfig`. The stored section is read only on the first render, so later reports from the
 * hub don't replace unsaved changes.
 */
import { useRef, useState } from 'react';
import type { WhiteLightAlarm } from '@/store/protocol/cameraConfig';
import { cameraStrings } from '@/strings';
import { ActionSheet, FormRow, RowGroup } from '@/ui';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import { LevelRow, NumberRow } from './SettingRows';
import { SettingsPage } from './SettingsPage';
import { type CameraProps, useCameraDevice } from './useCameraDevice';

/**
 * The order matters, as the position of the stored value is the one that the sheet checks: "high"
 * checks 2, while an unknown or missing value checks 0.
 */
const frequencyOptions = ['low', 'medium', 'high'];
/**
 * A frequency without a text of its own is shown as it is stored.
 */
const getFrequencyText = (frequency = '') => cameraStrings.frequencies[frequency] ?? frequency;

/** Settings of the camera's light, which flashes during an alarm. */
export function WhiteLightAlarmEditor({ camera }: CameraProps) {
  const { config, save } = useCameraDevice(camera);
  const [flashingLight, setFlashingLight] = useState(config?.TriggerConfig?.WhiteLightAlarm ?? {});
  const sheet = useRef<SheetHandle>(null);
  const change = (changed: WhiteLightAlarm) => setFlashingLight((latest) => ({ ...latest, ...changed }));

  // The 50 is for display only. It isn't part of `flashingLight`, so a brightness is sent only if
  // one was stored or the slider reported one.
  const { durationTime, frequency, brightness = 50 } = flashingLight;
  return (
    <SettingsPage
      tabLabel={cameraStrings.flashingAlarm}
      onSave={() => save('TriggerConfig', { WhiteLightAlarm: flashingLight })}
      overlay={
        <ActionSheet
          ref={sheet}
          defaultWidth
          options={frequencyOptions.map((option) => ({
            title: getFrequencyText(option),
            // Changes just the local copy; the choice still has to be saved.
            onPress: () => change({ frequency: option }),
          }))}
          renderCheckSelect
          checkSelect={Math.max(frequencyOptions.indexOf(frequency ?? ''), 0)}
          bottomTitle={cameraStrings.cancel}
        />
      }
    >
      <RowGroup>
        <NumberRow
          title={cameraStrings.durationTime}
          placeholder={cameraStrings.inputDurationTime}
          value={durationTime}
          onChange={(value) => change({ durationTime: value })}
        />
        <FormRow
          leftTitle={cameraStrings.frequency}
          rightTitle={getFrequencyText(frequency)}
          onPress={() => sheet.current?.show()}
        />
      </RowGroup>
      <LevelRow
        title={cameraStrings.brightness}
        value={brightness}
        onChange={(value) => change({ brightness: value })}
      />
    </SettingsPage>
  );
}
