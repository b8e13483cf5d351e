import type { ReactNode } from 'react';
import { getDefaultNameDevice, getMacHcFromHcs, getNetworkName, isIr } from '@/devices';
import { navigation } from '@/handles/navigation';
import { useAppSelector } from '@/store/hooks';
import { getDetailRoomDevice } from '@/store/selectors/deviceSelectors';
import { selectLocations } from '@/store/selectors/lookups';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { FormRow, Row, RowGroup } from '@/ui';

/** Returns the current record of a device. For an IR device, or one that has been deleted, returns the given record. */
export const useDeviceDetail = (device: DeviceRecord): DeviceRecord =>
  useAppSelector((state) => (isIr(device) ? undefined : getDetailRoomDevice(state, device))) ?? device;

interface DeviceDetailRowsProps {
  device: DeviceRecord;
  roomLabel: string;
  iconRow: ReactNode;
}

/** Rows with all details of a device, such as its type, network, hub and room. */
export function DeviceDetailRows({ device, roomLabel, iconRow }: DeviceDetailRowsProps) {
  const hcs = useAppSelector(({ homeConfig }) => homeConfig.hcs);
  const room = useAppSelector((state) => selectLocations(state).roomOf(device)?.name);
  const { brigde_key, deviceInfo = {} } = device;
  return (
    <>
      <RowGroup>
        <DetailRow name={deviceStrings.type} value={getDefaultNameDevice(device)} />
        <DetailRow name={deviceStrings.netID} value={String(device.devid).slice(-6)} />
        <DetailRow name={deviceStrings.mac} value={device.macdev} />
        {device.type === 'DOORLOCK' && (
          <FormRow
            leftTitle={deviceStrings.setting}
            onPress={() => navigation.open('lockSetting', { device })}
          />
        )}
        {iconRow}
      </RowGroup>
      {brigde_key === 'zwave' && (
        <RowGroup>
          <DetailRow name={deviceStrings.manufacture} value={deviceInfo.Manufacturer} />
          <DetailRow name={deviceStrings.modelName} value={deviceInfo.ModelName} />
          <DetailRow name={deviceStrings.modelNumber} value={deviceInfo.ModelNumber} />
          <DetailRow name={deviceStrings.applicationVersion} value={deviceInfo.applicationVer} />
          <DetailRow name={deviceStrings.libraryType} value={deviceInfo.zwaveLibraryType} />
          <DetailRow name={deviceStrings.mcuVersion} value={deviceInfo.mcuApplicationVer} />
        </RowGroup>
      )}
      <RowGroup>
        <DetailRow name={deviceStrings.network} value={getNetworkName(brigde_key)} />
        <DetailRow name={deviceStrings.hcManager} value={getMacHcFromHcs(device, hcs)} />
        <DetailRow name={roomLabel} value={room} />
      </RowGroup>
    </>
  );
}

export const DetailRow = ({ name, value }: { name: string; value?: string | number }) => (
  <Row leftTitle={name} rightTitle={value} />
);
