import { createSelector } from 'reselect';
import type { RootState } from '../rootState';
import type { DeviceRecord, FloorRecord, Id, RoomRecord, RuleRecord } from '../types';
import { getListDevice } from './deviceSelectors';
import { compareByOrder, roomsSelector } from './homeConfigSelectors';
import { selectLocations } from './lookups';
import { getListScene } from './ruleSelectors';

export interface RoomSelectorProps {
  room?: Pick<RoomRecord, 'roomid'>;
}

export interface FloorSelectorProps {
  floor: Pick<FloorRecord, 'floorid'>;
}

export const getRoomsInFloorSelector = createSelector(
  [roomsSelector, (_state: RootState, { floor }: FloorSelectorProps) => floor.floorid],
  (rooms, floorid) => rooms.filter((room) => room.floorid === floorid).sort(compareByOrder),
);

const devicesByRoom = createSelector([getListDevice], (devices) => {
  const rooms = new Map<string, DeviceRecord[]>();
  for (const device of devices) {
    const key = String(device.roomid);
    const others = rooms.get(key);
    if (others) others.push(device);
    else rooms.set(key, [device]);
  }
  return rooms;
});

const none: DeviceRecord[] = [];

export const getListDeviceInRoom = (state: RootState, { room }: RoomSelectorProps): DeviceRecord[] =>
  (room && devicesByRoom(state).get(String(room.roomid))) ?? none;

export const getRoomDetailOfDevice = (
  state: RootState,
  device?: Pick<DeviceRecord, 'roomid'>,
): RoomRecord | undefined => (device?.roomid ? selectLocations(state).roomOf(device) : undefined);

/** Returns the ids of a scene's rooms, as strings. */
export const getRoomIds = (scene?: Pick<RuleRecord, 'rooms'>): string[] =>
  Array.isArray(scene?.rooms) ? scene.rooms.map(String) : [];

const roomIdOf = (_state: RootState, { room }: RoomSelectorProps): Id | undefined => room?.roomid;

export const getListSceneInRoom = createSelector([getListScene, roomIdOf], (scenes, roomid) =>
  scenes.filter((scene) => Number(scene.enable) === 1 && getRoomIds(scene).includes(String(roomid))),
);

export const getListSceneWithoutRoom = createSelector([getListScene, roomIdOf], (scenes, roomid) =>
  scenes.filter((scene) => !getRoomIds(scene).includes(String(roomid))),
);

export const getDetailRooms = createSelector(
  [roomsSelector, (_state: RootState, options?: { scene?: Pick<RuleRecord, 'rooms'> }) => options?.scene],
  (rooms, scene) => {
    const chosen = getRoomIds(scene);
    return rooms.filter(({ roomid }) => chosen.includes(String(roomid)));
  },
);
