import type { AlarmLevel } from '@/store/automations/alarmRules';
import type { DeviceRecord } from '@/store/types';

export interface ArmingRow {
  key: string;
  level: Exclude<AlarmLevel, 'home'>;
  /** The device, or all devices on the floor or in the room. */
  devices: readonly DeviceRecord[];
}

/**
 * Returns rows for the devices without a floor, followed by rows for each floor, its rooms and their devices. Floors
 * and rooms are in the order in which they first appear in `devices`.
 */
export function getArmingRows(devices: readonly DeviceRecord[]): ArmingRow[] {
  const toRow = (device: DeviceRecord): ArmingRow => ({
    key: `device ${device.devid}`,
    level: 'device',
    devices: [device],
  });
  const devicesOnFloors = devices.filter(({ floorid }) => floorid !== undefined);
  return [
    ...devices.filter(({ floorid }) => floorid === undefined).map(toRow),
    ...groupBy(devicesOnFloors, 'floorid').flatMap(([floorid, onFloor]): ArmingRow[] => [
      { key: `floor ${floorid}`, level: 'floor', devices: onFloor },
      ...groupBy(onFloor, 'roomid').flatMap(([roomid, inRoom]): ArmingRow[] => [
        { key: `room ${roomid}`, level: 'room', devices: inRoom },
        ...inRoom.map(toRow),
      ]),
    ]),
  ];
}

function groupBy(devices: readonly DeviceRecord[], field: 'floorid' | 'roomid'): [string, DeviceRecord[]][] {
  const groups = new Map<string, DeviceRecord[]>();
  for (const device of devices) {
    const id = String(device[field]);
    const group = groups.get(id);
    if (group) group.push(device);
    else groups.set(id, [device]);
  }
  return [...groups];
}
