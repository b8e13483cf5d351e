import { ContainerDevice, type ContainerDeviceProps } from '../tile/ContainerDevice';

/** Plain tile of a camera. It takes its texts and its `onPress` as props, not a device. */
export const DeviceCamera = ({
  iconName = 'ic-zw-camera',
  bottomTitle = 'Camera',
  rightTitle = '',
  isActive = false,
  ...tileProps
}: ContainerDeviceProps) => (
  <ContainerDevice
    {...tileProps}
    iconName={iconName}
    bottomTitle={bottomTitle}
    rightTitle={rightTitle}
    isActive={isActive}
  />
);
