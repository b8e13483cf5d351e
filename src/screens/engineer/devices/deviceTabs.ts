import { createSelector } from 'reselect';
import type { DeviceSection } from '@/cards/deviceManagement/deviceLines';
import { isIr } from '@/devices';
import { getListFullDevice } from '@/store/selectors/deviceSelectors';
import { getListFloorWithOder, roomsSelector } from '@/store/selectors/homeConfigSelectors';
import { selectLocations } from '@/store/selectors/lookups';

interface DeviceTab {
  key: string;
  /** Name of the floor. Undefined for the devices without a room. */
  name?: string;
  sections: DeviceSection[];
}

/** Tabs of the installers' device list: first the devices without a room, then one tab for each floor. */
export const selectDeviceTabs = createSelector(
  [getListFullDevice, getListFloorWithOder, roomsSelector, selectLocations],
  (devices, floors, rooms, { isOnFloor }): DeviceTab[] => {
    const roomless = devices.filter((device) => !isOnFloor(device) && !isIr(device));
    const onFloors = floors.map(({ floorid, name }): DeviceTab => {
      const sections = rooms
        .filter((room) => String(room.floorid) === String(floorid))
        .map(({ roomid, name: title }) => ({
          key: String(roomid),
          title,
          devices: devices.filter((device) => String(device.roomid) === String(roomid)),
        }));
      return { key: `floor ${floorid}`, name, sections };
    });
    return [{ key: 'new', sections: [{ key: 'new', devices: roomless }] }, ...onFloors];
  },
);
