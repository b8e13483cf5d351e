/*
 * Shows the dashboard in six columns and adds three panels that slide in from the right: the
 * pickers for scenes and devices, and the remote of a device. The layout just reports presses. The
 * handlers here show the panels through refs, and the content of a panel hides it again through
 * `onBack`.
 */
import { useCallback, useRef, useState } from 'react';
import { IrRemoteDetail } from '@/cards/remotes/learned/IrRemoteDetail';
import { IrV2RemoteDetail } from '@/cards/remotes/library/IrV2RemoteDetail';
import { DEVICE_TYPE, getDeviceName } from '@/devices';
import { navigation } from '@/handles/navigation';
import type { DeviceRecord } from '@/store/types';
import { dashboardStrings } from '@/strings';
import { Body, ModalFromRight } from '@/ui';
import { SPACE_MARGIN_DEVICE, tabbarHeightContain } from '@/ui/layout';
import { windowSize } from '@/ui/screenSize';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import { DashboardLayout } from './DashboardLayout';
import { ShortcutDevicePicker } from './favourites/ShortcutDevicePicker';
import { ShortcutScenePicker } from './favourites/ShortcutScenePicker';

const COLUMNS = 6;
const halfWidth = (windowSize.width - tabbarHeightContain) / 2;
/**
 * Three tiles fill one half, less 32 for padding and two margins. With a half of 500 and a margin
 * of 12, a tile is (500 - 32 - 24) / 3 = 148 wide.
 */
const tileWidth = (halfWidth - 32 - 2 * SPACE_MARGIN_DEVICE) / 3;
/**
 * Spreads what six tiles leave over the five gaps: in the same example (1000 - 32 - 888) / 5 = 16.
 * The window's width cancels out, so the gap depends only on the margin.
 */
const gap = (2 * halfWidth - 32 - COLUMNS * tileWidth) / (COLUMNS - 1);

/** Dashboard of a tablet. Pickers and remotes slide in from the right, while a phone opens them as screens. */
export function DashboardLandscape() {
  const scenePicker = useRef<SheetHandle>(null);
  const devicePicker = useRef<SheetHandle>(null);
  const remote = useRef<SheetHandle>(null);
  // Stays set after the panel hides, so its label and content don't vanish while it slides out.
  const [deviceIrDetail, setDeviceIrDetail] = useState<DeviceRecord>();
  // Needs no dependencies, because the state setter and the ref stay the same between renders.
  const openRemote = useCallback((device: DeviceRecord) => {
    setDeviceIrDetail(device);
    remote.current?.show();
  }, []);

  // Types other than `IR` get `IrV2RemoteDetail`. So does a missing device, but then the panel
  // renders no content.
  const Detail = deviceIrDetail?.type === DEVICE_TYPE.IR ? IrRemoteDetail : IrV2RemoteDetail;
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
      <ModalFromRight ref={scenePicker} label={dashboardStrings.selectShortcutScene} widthContent={halfWidth}>
        <ShortcutScenePicker onBack={() => scenePicker.current?.hide()} />
      </ModalFromRight>
      <ModalFromRight
        ref={devicePicker}
        label={dashboardStrings.selectShortcutDevices}
        widthContent={halfWidth}
      >
        <ShortcutDevicePicker onBack={() => devicePicker.current?.hide()} />
      </ModalFromRight>
      <ModalFromRight
        ref={remote}
        label={deviceIrDetail && getDeviceName(deviceIrDetail)}
        widthContent={windowSize.width / 2}
      >
        {!!deviceIrDetail && (
          <Body>
            <Detail device={deviceIrDetail} onBack={() => remote.current?.hide()} />
          </Body>
        )}
      </ModalFromRight>
    </>
  );
}
