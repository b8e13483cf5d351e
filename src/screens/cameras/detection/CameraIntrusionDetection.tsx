import { useState } from 'react';
import type { DetectionRegion, PlanePoint } from '@/store/protocol/cameraConfig';
import { cameraStrings } from '@/strings';
import { EnableRow, Heading, Hint, LevelRow } from '../settings/SettingRows';
import { SettingsPage } from '../settings/SettingsPage';
import { type CameraProps, useCameraDevice } from '../settings/useCameraDevice';
import { DetectionRows } from './DetectionRows';
import { RegionDrawer } from './RegionDrawer';

const toPoint = (positionX: number, positionY: number): PlanePoint => ({ positionX, positionY });
const wholePicture = [toPoint(100, 100), toPoint(900, 100), toPoint(900, 900), toPoint(100, 900)];

/** Settings of the area that nobody may enter. If the camera has several areas, only the first can be edited. */
export function CameraIntrusionDetection({ camera }: CameraProps) {
  const { config, save } = useCameraDevice(camera);
  const stored = config?.SecurityConfig?.FieldDetection;
  const [region, setRegion] = useState((): DetectionRegion => {
    const storedRegion = stored?.FieldDetectionRegionList?.FieldDetectionRegion?.[0];
    const corners = storedRegion?.RegionCoordinatesList?.RegionCoordinates ?? [];
    return {
      ...storedRegion,
      enabled: stored?.enabled,
      RegionCoordinatesList: { RegionCoordinates: corners.length < 3 ? wholePicture : corners },
    };
  });
  const change = (changed: DetectionRegion) => setRegion((latest) => ({ ...latest, ...changed }));
  const corners = region.RegionCoordinatesList?.RegionCoordinates ?? [];

  const send = () => {
    const others = stored?.FieldDetectionRegionList?.FieldDetectionRegion?.slice(1) ?? [];
    const FieldDetection = {
      ...stored,
      enabled: region.enabled,
      FieldDetectionRegionList: { FieldDetectionRegion: [region, ...others] },
    };
    save('SecurityConfig', { FieldDetection });
  };
  return (
    <SettingsPage tabLabel={cameraStrings.intrusionDetection} onSave={send}>
      <EnableRow isOn={region.enabled === true} onChange={(enabled) => change({ enabled })} />
      {region.enabled === true && (
        <>
          <Heading text={cameraStrings.settingIntrusionArea} />
          <RegionDrawer
            camera={camera}
            corners={corners}
            onMove={(cornerIndex, to) =>
              setRegion((latest) => ({
                ...latest,
                RegionCoordinatesList: {
                  RegionCoordinates: latest.RegionCoordinatesList?.RegionCoordinates?.map((point, index) =>
                    index === cornerIndex ? to : point,
                  ),
                },
              }))
            }
          />
          <Heading text={cameraStrings.introduce} />
          <Hint text={cameraStrings.intrusionDetectionIntroduce} />
          <DetectionRows detection={region} onChange={change} />
          <LevelRow
            title={cameraStrings.sensitive}
            value={region.sensitivityLevel}
            hint={cameraStrings.sensitiveIntro}
            onChange={(sensitivityLevel) => change({ sensitivityLevel })}
          />
          <LevelRow
            title={cameraStrings.timeThreshold}
            value={region.timeThreshold}
            unit="s"
            max={10}
            hint={cameraStrings.timeThresholdIntro}
            onChange={(timeThreshold) => change({ timeThreshold })}
          />
        </>
      )}
    </SettingsPage>
  );
}
