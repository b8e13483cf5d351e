import { getDefaultIconDevice, getDeviceName } from '@/devices';
import type { DeviceRecord } from '@/store/types';
import { deviceInfoStrings } from '@/strings';
import { Body, CustomNavBar, Row, RowGroup, TabView } from '@/ui';
import { ZwaveAdvancedTab } from '../zwave/ZwaveAdvancedTab';
import { DetailRow, DeviceDetailRows, useDeviceDetail } from './DeviceDetailRows';
import { TabPage } from './TabPage';

/** Details of a device, opened from the menu of its tile. Its name and icon can't be changed here. */
export function DeviceInfoView({ device: passedDevice }: { device: DeviceRecord }) {
  const device = useDeviceDetail(passedDevice);
  return (
    <Body rightImage paddingLeft={false}>
      <CustomNavBar title={deviceInfoStrings.deviceInfo} />
      <TabView>
        <TabPage key="facts" tabLabel={deviceInfoStrings.information}>
          <RowGroup>
            <DetailRow name={deviceInfoStrings.name} value={getDeviceName(device)} />
          </RowGroup>
          <DeviceDetailRows
            device={device}
            roomLabel={deviceInfoStrings.room}
            iconRow={<Row leftTitle={deviceInfoStrings.icon} rightIconName={getDefaultIconDevice(device)} />}
          />
        </TabPage>
        {device.brigde_key === 'zwave' && (
          <ZwaveAdvancedTab key="advanced" tabLabel={deviceInfoStrings.advanced} device={device} />
        )}
      </TabView>
    </Body>
  );
}
