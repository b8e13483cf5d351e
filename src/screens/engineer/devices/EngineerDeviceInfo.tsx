/*
 * Shows the properties of one device as a list of titled rows. The record passed in is replaced by
 * the store's current one where the lookup finds it, and the rows are derived from the result.
 * They are first built as pairs of title and value, so that the Z-Wave ones can be inserted before
 * rendering.
 */
import { ScrollView } from 'react-native';
import { getDefaultIconDevice, getDefaultNameDevice, getDeviceName, getNetworkName, isIr } from '@/devices';
import { useAppSelector } from '@/store/hooks';
import { getDetailRoomDevice } from '@/store/selectors/deviceSelectors';
import { roomsSelector } from '@/store/selectors/homeConfigSelectors';
import type { DeviceRecord } from '@/store/types';
import { deviceInfoStrings, deviceStrings } from '@/strings';
import { Icon } from '@/ui';
import { colours } from '../kit/colours';
import { EngineerPage } from '../kit/EngineerPage';
import { ListRow } from '../kit/ListRow';

/** Details of a device or an IR remote. */
export function EngineerDeviceInfo({ device: initialDevice }: { device: DeviceRecord }) {
  // Remotes can't be looked up by id, because they have the id of their blaster.
  const device =
    useAppSelector((state) =>
      isIr(initialDevice) ? undefined : getDetailRoomDevice(state, initialDevice),
    ) ?? initialDevice;
  // Ids are compared as strings, so 5 matches '5'. Without a matching room, the row stays and its
  // value is undefined.
  const room = useAppSelector((state) =>
    roomsSelector(state).find(({ roomid }) => String(roomid) === String(device.roomid)),
  );
  const texts = deviceInfoStrings;
  const { deviceInfo } = device;
  // A Z-Wave device without `deviceInfo` still gets these rows, with undefined values.
  const zwaveRows = [
    [deviceStrings.manufacture, deviceInfo?.Manufacturer],
    [deviceStrings.modelName, deviceInfo?.ModelName],
    [deviceStrings.modelNumber, deviceInfo?.ModelNumber],
    [deviceStrings.applicationVersion, deviceInfo?.applicationVer],
    [deviceStrings.libraryType, deviceInfo?.zwaveLibraryType],
  ] as const;
  // Titles are the React keys, so they must differ. The net id is cut to six characters:
  // 'zwave-1234-12-1' becomes '4-12-1'.
  const rows = [
    [texts.name, getDeviceName(device)],
    [texts.type, getDefaultNameDevice(device)],
    [texts.netID, String(device.devid).slice(-6)],
    [texts.mac, device.macdev],
    [texts.icon, <Icon key="icon" name={getDefaultIconDevice(device)} size={24} color={colours.text} />],
    ...(device.brigde_key === 'zwave' ? zwaveRows : []),
    [texts.network, getNetworkName(device.brigde_key)],
    [texts.hcManager, device.machc],
    [texts.room, room?.name],
  ] as const;
  return (
    <EngineerPage title={texts.deviceInfo}>
      <ScrollView>
        {rows.map(([title, value]) => (
          <ListRow key={title} title={title} value={value} />
        ))}
      </ScrollView>
    </EngineerPage>
  );
}
