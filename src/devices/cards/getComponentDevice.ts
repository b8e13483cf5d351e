import type { ComponentType } from 'react';
import { chooseDeviceCard, type DeviceCardName, type DeviceLike } from '@/devices';
import type { DeviceCardProps } from './DeviceCardProps';
import { DeviceCurtain } from './kinds/curtain/DeviceCurtain';
import { DeviceCameraControl } from './kinds/DeviceCameraControl';
import { DeviceDefault } from './kinds/DeviceDefault';
import { DeviceDoorLock } from './kinds/DeviceDoorLock';
import { DeviceInput } from './kinds/DeviceInput';
import { DeviceOnOff } from './kinds/DeviceOnOff';
import { DeviceRemote } from './kinds/DeviceRemote';
import { DeviceSensor } from './kinds/DeviceSensor';
import { DeviceSpeaker } from './kinds/DeviceSpeaker';
import { DeviceVoiceSpeaker } from './kinds/DeviceVoiceSpeaker';
import { DeviceDimmer } from './kinds/dimmer/DeviceDimmer';
import { DeviceFan } from './kinds/fan/DeviceFan';

/** The kinds that are missing here can't be controlled from their tiles yet. */
const cards: { [Name in DeviceCardName]?: ComponentType<DeviceCardProps> } = {
  DeviceCameraControl,
  DeviceCurtain,
  DeviceDimmer,
  DeviceDoorLock,
  DeviceFan,
  DeviceInput,
  DeviceOnOff,
  DeviceRemote,
  DeviceSensor,
  DeviceSpeaker,
  DeviceVoiceSpeaker,
};

const NoCard = () => null;

/** The card that draws a device. */
export function getComponentDevice(device?: DeviceLike | null): ComponentType<DeviceCardProps> {
  const name = chooseDeviceCard(device);
  return name ? (cards[name] ?? DeviceDefault) : NoCard;
}
