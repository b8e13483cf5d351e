import { DISPLAY_SETTING, DISPLAY_TYPE_DEFAULT, type DisplaySize } from '@/store/displaySizes';
import { getStore } from '@/store/storeHandle';

/** The sizes that the user has chosen for the icons of devices and scenes, read at each call. */
export function chosenIconSize(): DisplaySize {
  const chosen = getStore()?.getState().config.displayType?.iconSizeType;
  return DISPLAY_SETTING.find(({ key }) => key === chosen) ?? DISPLAY_TYPE_DEFAULT;
}
