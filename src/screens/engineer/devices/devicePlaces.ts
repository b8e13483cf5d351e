import { createSelector } from 'reselect';
import { isIr } from '@/devices';
import type { DeviceSection } from '@/devices/cards/settings/deviceLines';
import { getListFullDevice } from '@/store/selectors/deviceSelectors';
import { getListFloorWithOder, roomsSelector } from '@/store/selectors/homeConfigSelectors';
import { selectPlaces } from '@/store/selectors/lookups';
import type { DeviceRecord } from '@/store/types';

interface DevicePlace {
  key: string;
  /** The floor; what has no room stands on none. */
  name?: string;
  sections: DeviceSection[];
  /** All that can be chosen here at once, also what the list doesn't show. */
  devices: DeviceRecord[];
}

/** The tabs of the installers' list: first what has no room, then each floor. */
export const devicePlaces = createSelector(
  [getListFullDevice, getListFloorWithOder, roomsSelector, selectPlaces],
  (devices, floors, rooms, { roomOf }): DevicePlace[] => {
    const roomless = devices.filter((device) => !roomOf(device));
    const onFloors = floors.map(({ floorid, name }): DevicePlace => {
      const sections = rooms
        .filter((room) => String(room.floorid) === String(floorid))
        .map(({ roomid, name: title }) => ({
          key: String(roomid),
          title,
          devices: devices.filter((device) => String(device.roomid) === String(roomid)),
        }));
      return { key: `floor ${floorid}`, name, sections, devices: sections.flatMap((room) => room.devices) };
    });
    const listed = roomless.filter((device) => !isIr(device));
    return [{ key: 'new', sections: [{ key: 'new', devices: listed }], devices: roomless }, ...onFloors];
  },
);
