import { ContainerDevice, type ContainerDeviceProps } from '../tile/ContainerDevice';

/** The plain tile of a camera, which knows nothing of devices. */
export const DeviceCamera = ({
  iconName = 'ic-zw-camera',
  bottomTitle = 'Camera',
  rightTitle = '',
  isActive = false,
  ...look
}: ContainerDeviceProps) => (
  <ContainerDevice
    {...look}
    iconName={iconName}
    bottomTitle={bottomTitle}
    rightTitle={rightTitle}
    isActive={isActive}
  />
);
