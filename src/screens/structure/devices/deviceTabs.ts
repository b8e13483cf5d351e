import { createSelector } from 'reselect';
import type { DeviceSection } from '@/cards/deviceManagement/deviceLines';
import { isIr } from '@/devices';
import { getListFullDevice, getListRealIr } from '@/store/selectors/deviceSelectors';
import { getListFloorWithOder, roomsSelector } from '@/store/selectors/homeConfigSelectors';
import { selectLocations } from '@/store/selectors/lookups';
import type { DeviceRecord } from '@/store/types';

/** All devices except cameras, which have their own settings. */
export const selectConfigurableDevices = createSelector([getListFullDevice], (devices) =>
  devices.filter(({ type }) => type !== 'CAMERA'),
);

/** The devices that aren't in a room yet, the latest first. */
export const selectNewDevices = createSelector(
  [selectConfigurableDevices, selectLocations],
  (devices, { isOnFloor }): DeviceSection[] => [
    { key: 'new', devices: devices.filter((device) => !isOnFloor(device) && !isIr(device)).reverse() },
  ],
);

/** The floors of the home with the devices of their rooms. */
export const selectDevicesByFloor = createSelector(
  [selectConfigurableDevices, getListFloorWithOder, roomsSelector],
  (devices, floors, rooms) => {
    const devicesByRoom = new Map<string, DeviceRecord[]>();
    for (const device of devices) {
      const key = String(device.roomid);
      const roomDevices = devicesByRoom.get(key);
      if (roomDevices) roomDevices.push(device);
      else devicesByRoom.set(key, [device]);
    }
    return floors.map((floor) => ({
      floor,
      sections: rooms
        .filter(({ floorid }) => String(floorid) === String(floor.floorid))
        .map(
          ({ roomid, name }): DeviceSection => ({
            key: String(roomid),
            title: name,
            devices: devicesByRoom.get(String(roomid)) ?? [],
          }),
        ),
    }));
  },
);

/** The IR blasters and remotes that aren't in a room. */
export const selectIrDevices = createSelector([getListRealIr], (devices): DeviceSection[] => [
  { key: 'ir', devices },
]);
