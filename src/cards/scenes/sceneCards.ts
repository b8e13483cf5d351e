// Older device cards. The current cards with the same names are in `deviceCards`.
export { LegacyDeviceCurtain as DeviceCurtain } from '../legacy/LegacyDeviceCurtain';
export { LegacyDeviceDimmer as DeviceDimmer } from '../legacy/LegacyDeviceDimmer';
export {
  LegacyDeviceFan as DeviceFan,
  LegacyDeviceFan5Level as DeviceFan5Level,
} from '../legacy/LegacyDeviceFan';
export { LegacyDeviceOnOff as DeviceOnOff } from '../legacy/LegacyDeviceOnOff';
export { LegacyDeviceRgb as DeviveRGB } from '../legacy/LegacyDeviceRgb';
export { LegacyDeviceSensor as DeviceSensor } from '../legacy/LegacyDeviceSensor';
export { Scene } from './Scene';
export { SceneCustom } from './SceneCustom';
