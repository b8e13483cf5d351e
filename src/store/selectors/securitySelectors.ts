import { createSelector } from 'reselect';
import { DEVICE_TRAIT, DEVICE_TYPE } from '@/devices';
import type { DeviceRecord } from '../types';
import { getListDevice } from './deviceSelectors';
import { type Locations, selectLocations } from './lookups';

const alarmTraits: string[] = [
  DEVICE_TRAIT.ContactSensor,
  DEVICE_TRAIT.Pir,
  DEVICE_TRAIT.WaterAlarm,
  DEVICE_TRAIT.GasAlarm,
  DEVICE_TRAIT.COAlarm,
  DEVICE_TRAIT.SmokeAlarm,
  DEVICE_TRAIT.ShockAlarm,
];

const isSecuritySensor = ({ type, traits }: DeviceRecord): boolean =>
  type === DEVICE_TYPE.SENSOR && alarmTraits.includes(traits?.find(({ is_main }) => is_main)?.name ?? '');

/** Whether the device is protected: 1 means armed, 0 means disarmed, and any other value means not protected. */
const isProtected = (device: DeviceRecord): boolean => device.protected === 1 || device.protected === 0;

const withLocation =
  ({ roomOf, floorOf }: Locations) =>
  (device: DeviceRecord): DeviceRecord => {
    const room = roomOf(device);
    if (!room) return device;
    const floor = floorOf(room);
    return { ...device, roomName: room.name, floorid: floor?.floorid, floorName: floor?.name };
  };

export const listProtectedDevices = createSelector([getListDevice, selectLocations], (devices, locations) =>
  devices.filter(isProtected).map(withLocation(locations)),
);

/** Protected devices and the sensors that can raise an alarm. */
export const listDeviceSecuritySelector = createSelector(
  [getListDevice, selectLocations],
  (devices, locations) =>
    devices.filter((device) => isSecuritySensor(device) || isProtected(device)).map(withLocation(locations)),
);
