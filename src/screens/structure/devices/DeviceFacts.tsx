import type { ReactNode } from 'react';
import { getDefaultNameDevice, getMacHcFromHcs, isIr, networkName } from '@/devices';
import { navigation } from '@/handles/navigation';
import { useAppSelector } from '@/store/hooks';
import { getDetailRoomDevice } from '@/store/selectors/deviceSelectors';
import { selectPlaces } from '@/store/selectors/lookups';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { FormRow, Row, RowBlock } from '@/ui';

/** Returns the current record of a device. For an IR device, or one that has been deleted, returns the given record. */
export const useDeviceDetail = (device: DeviceRecord): DeviceRecord =>
  useAppSelector((state) => (isIr(device) ? undefined : getDetailRoomDevice(state, device))) ?? device;

interface DeviceFactsProps {
  device: DeviceRecord;
  /** Label of the row with the room. */
  roomLabel: string;
  /** The row with the icon. */
  iconRow: ReactNode;
}

/** Rows with all details of a device, such as its type, network, hub and room. */
export function DeviceFacts({ device, roomLabel, iconRow }: DeviceFactsProps) {
  const hcs = useAppSelector(({ homeConfig }) => homeConfig.hcs);
  const room = useAppSelector((state) => selectPlaces(state).roomOf(device)?.name);
  const { brigde_key, deviceInfo = {} } = device;
  return (
    <>
      <RowBlock>
        <Fact name={deviceStrings.type} value={getDefaultNameDevice(device)} />
        <Fact name={deviceStrings.netID} value={String(device.devid).slice(-6)} />
        <Fact name={deviceStrings.mac} value={device.macdev} />
        {device.type === 'DOORLOCK' && (
          <FormRow
            leftTitle={deviceStrings.setting}
            onPress={() => navigation.open('lockSetting', { device })}
          />
        )}
        {iconRow}
      </RowBlock>
      {brigde_key === 'zwave' && (
        <RowBlock>
          <Fact name={deviceStrings.manufacture} value={deviceInfo.Manufacturer} />
          <Fact name={deviceStrings.modelName} value={deviceInfo.ModelName} />
          <Fact name={deviceStrings.modelNumber} value={deviceInfo.ModelNumber} />
          <Fact name={deviceStrings.applicationVersion} value={deviceInfo.applicationVer} />
          <Fact name={deviceStrings.libraryType} value={deviceInfo.zwaveLibraryType} />
          <Fact name={deviceStrings.mcuVersion} value={deviceInfo.mcuApplicationVer} />
        </RowBlock>
      )}
      <RowBlock>
        <Fact name={deviceStrings.network} value={networkName(brigde_key)} />
        <Fact name={deviceStrings.hcManager} value={getMacHcFromHcs(device, hcs)} />
        <Fact name={roomLabel} value={room} />
      </RowBlock>
    </>
  );
}

export const Fact = ({ name, value }: { name: string; value?: string | number }) => (
  <Row leftTitle={name} rightTitle={value} />
);
