/*
 * Maps a device to the component that draws its tile. `chooseDeviceCard` makes the choice and
 * yields a name, and the table here turns that name into a component. A device without a name gets
 * a component that renders nothing, so callers can render the result without a check.
 */
import type { ComponentType } from 'react';
import { chooseDeviceCard, type DeviceCardName, type DeviceLike } from '@/devices';
import type { DeviceCardProps } from './DeviceCardProps';
import { DeviceAirConditioner } from './kinds/climate/DeviceAirConditioner';
import { DeviceCooker } from './kinds/climate/DeviceCooker';
import { DeviceRGB } from './kinds/colour/DeviceRGB';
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

/**
 * The mapped type demands an entry for each `DeviceCardName`, so a new name fails type checking
 * until it has a card here.
 */
const cards: { [Name in DeviceCardName]: ComponentType<DeviceCardProps> } = {
  DeviceAirConditioner,
  DeviceCameraControl,
  DeviceCooker,
  DeviceCurtain,
  DeviceDefault,
  DeviceDimmer,
  DeviceDoorLock,
  DeviceFan,
  DeviceInput,
  DeviceOnOff,
  DeviceRGB,
  DeviceRemote,
  DeviceSensor,
  DeviceSpeaker,
  DeviceVoiceSpeaker,
};

/**
 * Defined once for the module, so that repeated calls return the same component and React doesn't
 * remount it.
 */
const NoCard = () => null;

/** Returns the card component for a device. */
export function getComponentDevice(device?: DeviceLike | null): ComponentType<DeviceCardProps> {
  const name = chooseDeviceCard(device);
  return name ? cards[name] : NoCard;
}
