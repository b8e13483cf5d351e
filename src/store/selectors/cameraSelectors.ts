import { createSelector } from 'reselect';
import type { RootState } from '../rootState';
import type { CameraRecord, DeviceRecord, FloorRecord, Id, RoomRecord, States } from '../types';
import { floorsSelector, getAllCameras, roomsSelector } from './homeConfigSelectors';
import { findRecord } from './lookups';

interface CameraSelectorProps {
  camera?: CameraRecord;
}
interface FloorCamerasProps {
  floor: FloorRecord;
}

/** Returns the latest record of a camera, which is given as a record or by its id. */
export const getCameraDetail = (
  state: RootState,
  { camera }: { camera?: CameraRecord | Id },
): CameraRecord | undefined => {
  const camid = typeof camera === 'object' ? camera?.camid : camera;
  return findRecord('cameras', getAllCameras(state), camid);
};

const getRoomsHasCamera = createSelector([roomsSelector, getAllCameras], (rooms, cameras) => {
  const used = new Set(cameras.map(({ roomid }) => String(roomid)));
  return rooms.filter(({ roomid }) => used.has(String(roomid)));
});

export const getFloorsHasCamera = createSelector([floorsSelector, getRoomsHasCamera], (floors, rooms) => {
  const used = new Set(rooms.map(({ floorid }) => String(floorid)));
  return floors.filter(({ floorid }) => used.has(String(floorid)));
});

/** Returns the floor's rooms in the order in which the home stores them. */
export const getRoomsInFloorSelector = createSelector(
  [roomsSelector, (_state: RootState, { floor }: FloorCamerasProps) => floor.floorid],
  (rooms, floorid): RoomRecord[] => rooms.filter((room) => room.floorid === floorid),
);

export const getCameraInFloorSelector = createSelector(
  [getAllCameras, getRoomsInFloorSelector],
  (cameras, rooms): CameraRecord[] => {
    const ids = new Set(rooms.map(({ roomid }) => String(roomid)));
    return cameras.filter(({ roomid }) => ids.has(String(roomid)));
  },
);

export const getRoomNameByIdSelector = (
  state: RootState,
  { camera }: { camera?: Pick<CameraRecord, 'roomid'> },
): string =>
  roomsSelector(state).findLast(({ roomid }) => String(roomid) === String(camera?.roomid))?.name ?? '';

/** Returns the states that the camera's device on the hub has reported. */
export const getStateCamera = (state: RootState, { camera }: CameraSelectorProps): States | undefined =>
  camera?.device && state.homeStatus.devices[camera.device.devid]?.states;

/** Returns the camera's device on the hub, which stores the camera's settings. */
export const getInfoDeviceCamera = (
  state: RootState,
  { camera }: CameraSelectorProps,
): DeviceRecord | undefined => findRecord('devices', state.homeConfig.devices, camera?.device?.devid);
