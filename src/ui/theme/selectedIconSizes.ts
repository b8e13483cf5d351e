import { DISPLAY_SETTING, DISPLAY_TYPE_DEFAULT, type DisplaySize } from '@/store/displaySizes';
import { getStore } from '@/store/storeHandle';

/** The sizes that the user has chosen for the icons of devices and scenes, read at each call. */
export function getSelectedIconSizes(): DisplaySize {
  const chosen = getStore()?.getState().config.displayType?.iconSizeType;
  return DISPLAY_SETTING.find(({ key }) => key === chosen) ?? DISPLAY_TYPE_DEFAULT;
}

/**
 * Returns the size of a device's icon. With the user's icon size "Normal", the icon takes up at most
 * `maxFraction` of `containerWidth`. The other icon sizes are proportionally smaller or larger.
 */
export function getDeviceIconSize(containerWidth: number, maxFraction: number, scale = 1): number {
  const normal = DISPLAY_TYPE_DEFAULT.iconDeviceSizeBase;
  return (
    (getSelectedIconSizes().iconDeviceSizeBase / normal) *
    Math.min(normal * scale, containerWidth * maxFraction)
  );
}
