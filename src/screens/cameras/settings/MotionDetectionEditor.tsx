/*
 * Holds a switch and a level of sensitivity in local state, starting with on and 50 at each mount.
 * The slider shows only while the switch is on, but the level belongs to the page, so it survives
 * switching off and on again.
 */
import { useState } from 'react';
import { cameraStrings } from '@/strings';
import { Row, RowGroup, Slider } from '@/ui';
import { EnableRow, Hint } from './SettingRows';
import { SettingsPage } from './SettingsPage';
import type { CameraProps } from './useCameraDevice';

/**
 * Ids equal positions. The state holds the value, so the slider's index is looked up: 50 gives 1.
 */
const levels = [0, 50, 100].map((value, id) => ({ id, value }));

/** Settings of the motion detection. Hubs don't store them yet, so nothing is sent and no screen links here. */
export function MotionDetectionEditor(_: CameraProps) {
  const [isOn, setIsOn] = useState(true);
  const [level, setLevel] = useState(50);
  return (
    <SettingsPage tabLabel={cameraStrings.motionDetection} onSave={() => {}}>
      <EnableRow isOn={isOn} onChange={setIsOn} />
      {isOn && (
        <>
          <RowGroup>
            <Row leftTitle={cameraStrings.sensitive} rightTitle={String(level)} />
          </RowGroup>
          <Slider
            array_level={levels}
            currentIndex={levels.findIndex(({ value }) => value === level)}
            accessibilityLabel={cameraStrings.sensitive}
            onComplete={({ value }) => setLevel(value)}
          />
          <Hint text={cameraStrings.sensitiveIntro} />
        </>
      )}
    </SettingsPage>
  );
}
