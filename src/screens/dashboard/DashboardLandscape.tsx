import { useCallback, useRef, useState } from 'react';
import { getDeviceName } from '@/devices';
import { navigation } from '@/handles/navigation';
import { SPACE_MARGIN_DEVICE, tabbarHeightContain } from '@/store/appUtils';
import type { DeviceRecord } from '@/store/types';
import { CustomNavBar, ModalFromRight } from '@/ui';
import { windowSize } from '@/ui/screenSize';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import { DashboardLayout } from './DashboardLayout';
import { ShortcutDevicePicker } from './favourites/ShortcutDevicePicker';
import { ShortcutScenePicker } from './favourites/ShortcutScenePicker';

const COLUMNS = 6;
const halfWidth = (windowSize.width - tabbarHeightContain) / 2;
const tileWidth = (halfWidth - 32 - 2 * SPACE_MARGIN_DEVICE) / 3;
const gap = (2 * halfWidth - 32 - COLUMNS * tileWidth) / (COLUMNS - 1);

/** The dashboard of a tablet: what a phone opens as a screen slides in at the right. */
export function DashboardLandscape() {
  const scenePicker = useRef<SheetHandle>(null);
  const devicePicker = useRef<SheetHandle>(null);
  const remote = useRef<SheetHandle>(null);
  const [deviceIrDetail, setDeviceIrDetail] = useState<DeviceRecord>();
  const openRemote = useCallback((device: DeviceRecord) => {
    setDeviceIrDetail(device);
    remote.current?.show();
  }, []);

  return (
    <>
      <DashboardLayout
        columns={COLUMNS}
        tileWidth={tileWidth}
        gap={gap}
        footerHeight={22}
        onPressSecurity={() => navigation.open('security', { fromScreen: 'dashboard' })}
        onAddScene={() => scenePicker.current?.show()}
        onAddDevice={() => devicePicker.current?.show()}
        onPressDeviceIR={openRemote}
      />
      <ModalFromRight ref={scenePicker} widthContent={halfWidth}>
        <ShortcutScenePicker onBack={() => scenePicker.current?.hide()} />
      </ModalFromRight>
      <ModalFromRight ref={devicePicker} widthContent={halfWidth}>
        <ShortcutDevicePicker onBack={() => devicePicker.current?.hide()} />
      </ModalFromRight>
      {/* A title and a way back; the content comes with the remotes. */}
      <ModalFromRight ref={remote} widthContent={windowSize.width / 2}>
        <CustomNavBar title={getDeviceName(deviceIrDetail)} onLeft={() => remote.current?.hide()} />
      </ModalFromRight>
    </>
  );
}
