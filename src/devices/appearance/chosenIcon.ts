import { type DeviceLike, getIconKey } from '../deviceLike';
import type { IconName } from './iconName';
import { icons } from './iconSelection.json';

const iconNames = new Set(icons.map(({ properties }) => properties.name));

/** Returns the icon chosen for a device, or undefined if none was chosen or the app doesn't have it. */
export function findChosenIcon(device: DeviceLike): IconName | undefined {
  const iconkey = getIconKey(device);
  return iconkey && iconNames.has(iconkey) ? (iconkey as IconName) : undefined;
}
