/*
 * Edits a local copy of the stored section, with a switch and a sensitivity, and sends the whole
 * copy on saving. The level shows only while `enabled` is exactly true, so a missing value counts
 * as off. Switching off keeps the level in the copy, so it is sent too.
 */
import { useState } from 'react';
import { cameraStrings } from '@/strings';
import { EnableRow, Heading, Hint, LevelRow } from './SettingRows';
import { SettingsPage } from './SettingsPage';
import { type CameraProps, useCameraDevice } from './useCameraDevice';

/** Settings of the alert that a camera sends when someone points it in another direction. */
export function SceneChangeEditor({ camera }: CameraProps) {
  const { config, save } = useCameraDevice(camera);
  // Named like the stored section, because the shorthand in `onSave` takes its key from this
  // variable.
  const [SceneChangeDetection, setDetection] = useState(config?.SecurityConfig?.SceneChangeDetection ?? {});
  const { enabled, sensitivityLevel } = SceneChangeDetection;
  return (
    <SettingsPage
      tabLabel={cameraStrings.sceneChangeDetection}
      onSave={() => save('SecurityConfig', { SceneChangeDetection })}
    >
      <EnableRow
        isOn={enabled === true}
        onChange={(next) => setDetection({ ...SceneChangeDetection, enabled: next })}
      />
      {enabled === true && (
        <>
          <Heading text={cameraStrings.introduce} />
          <Hint text={cameraStrings.sceneChangeDetectionIntroduce} />
          <LevelRow
            title={cameraStrings.sensitive}
            value={sensitivityLevel}
            hint={cameraStrings.sensitiveIntro}
            onChange={(level) => setDetection({ ...SceneChangeDetection, sensitivityLevel: level })}
          />
        </>
      )}
    </SettingsPage>
  );
}
