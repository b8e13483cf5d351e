import { DISPLAY_SETTING } from '@/store/displaySizes';
import { type AppStore, publishStore } from '@/store/storeHandle';
import { getDeviceIconSize } from './selectedIconSizes';

/** Returns the size of a device's icon for each value of the icon-size setting, from small to large. */
const getIconSizes = (tileWidth: number) =>
  DISPLAY_SETTING.map(({ key }) => {
    publishStore({ getState: () => ({ config: { displayType: { iconSizeType: key } } }) } as AppStore);
    return Math.round(getDeviceIconSize(tileWidth, 0.42));
  });

test('the setting for the icon size also changes the icons of small tiles', () => {
  expect(getIconSizes(120)).toEqual([32, 36, 43]);
  expect(getIconSizes(80)).toEqual([30, 34, 40]);
});
