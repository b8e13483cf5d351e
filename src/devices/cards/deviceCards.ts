export { BaseControl } from './control/BaseControl';
export { DeviceCamera } from './kinds/DeviceCamera';
export { DeviceDoorLock } from './kinds/DeviceDoorLock';
export { DeviceOnOff } from './kinds/DeviceOnOff';
export { DeviceSensor } from './kinds/DeviceSensor';
export { MoreMenu } from './popups/MoreMenu';
export { Overlay } from './popups/Overlay';
export { ContainerDevice } from './tile/ContainerDevice';
