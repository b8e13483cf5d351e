import { useRef, useState } from 'react';
import type { LineItem, PlanePoint } from '@/store/protocol/cameraConfig';
import { cameraStrings } from '@/strings';
import { ActionSheet, FormRow, RowGroup } from '@/ui';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import { EnableRow, Heading, Hint, LevelRow } from '../settings/SettingRows';
import { SettingsPage } from '../settings/SettingsPage';
import { type CameraProps, useCameraDevice } from '../settings/useCameraDevice';
import { DetectionRows } from './DetectionRows';
import { LineDrawer } from './LineDrawer';

const directions = [
  { id: 'any', title: 'A<->B' },
  { id: 'left-right', title: 'A->B' },
  { id: 'right-left', title: 'B->A' },
];

/** Settings of the line that nobody may cross. If the camera has several lines, only the first can be edited. */
export function CameraLineDetection({ camera }: CameraProps) {
  const { config, save } = useCameraDevice(camera);
  const stored = config?.SecurityConfig?.LineDetection;
  const [item, setItem] = useState(
    (): LineItem => ({
      ...stored?.LineItemList?.LineItem?.[0],
      enabled: stored?.enabled,
    }),
  );
  const change = (changed: LineItem) => setItem((latest) => ({ ...latest, ...changed }));
  const sheet = useRef<SheetHandle>(null);
  const direction = directions.findIndex(({ id }) => id === item.directionSensitivity);

  const send = () => {
    const others = stored?.LineItemList?.LineItem?.slice(1) ?? [];
    save('SecurityConfig', {
      LineDetection: { ...stored, enabled: item.enabled, LineItemList: { LineItem: [item, ...others] } },
    });
  };
  return (
    <SettingsPage
      tabLabel={cameraStrings.lineDetection}
      onSave={send}
      overlay={
        <ActionSheet
          ref={sheet}
          defaultWidth
          options={directions.map(({ id, title }) => ({
            title,
            onPress: () => change({ directionSensitivity: id }),
          }))}
          renderCheckSelect
          checkSelect={Math.max(direction, 0)}
          bottomTitle={cameraStrings.cancel}
        />
      }
    >
      <EnableRow isOn={item.enabled === true} onChange={(enabled) => change({ enabled })} />
      {item.enabled === true && (
        <>
          <Heading text={cameraStrings.settingLineDetectionArea} />
          <LineDrawer
            camera={camera}
            points={getLineEnds(item.CoordinatesList?.Coordinates)}
            onDraw={(Coordinates) => change({ CoordinatesList: { Coordinates } })}
          />
          <Heading text={cameraStrings.introduce} />
          <Hint text={cameraStrings.lineDetectionIntroduce} />
          <RowGroup>
            <FormRow
              leftTitle={cameraStrings.direction}
              rightTitle={directions[direction]?.title}
              onPress={() => sheet.current?.show()}
            />
          </RowGroup>
          <DetectionRows detection={item} onChange={change} />
          <LevelRow
            title={cameraStrings.sensitive}
            value={item.sensitivityLevel}
            hint={cameraStrings.sensitiveIntro}
            onChange={(sensitivityLevel) => change({ sensitivityLevel })}
          />
        </>
      )}
    </SettingsPage>
  );
}

/** Returns the two ends of the line, or nothing if they are the same point. */
function getLineEnds([start, end]: readonly PlanePoint[] = []): PlanePoint[] {
  if (!start || !end) return [];
  const isDot = start.positionX === end.positionX && start.positionY === end.positionY;
  return isDot ? [] : [start, end];
}
