import { type RefObject, useDeferredValue, useLayoutEffect, useState } from 'react';
import { getDeviceKey } from '@/store/automations/outputActions';
import { checkTypeDeviceFilter, getHasName } from '@/store/services/searchHelpers';
import type { DeviceRecord } from '@/store/types';
import { listKeys } from '@/ui/lists/listKeys';

export interface DeviceSection {
  key: string;
  /** The room's name. */
  title?: string;
  devices: DeviceRecord[];
}

/** Line of a list: the name of a room, or a device. */
type DeviceLine = { key: string } & ({ title: string } | { device: DeviceRecord });

/** Returns the devices that match a search text and a type. The devices of a room follow a line with its name. */
export function filterDeviceLines(
  sections: readonly DeviceSection[],
  search: string,
  type: string,
): DeviceLine[] {
  const lines = sections.flatMap(({ key, title, devices }): DeviceLine[] => {
    const found = devices
      .filter((device) => getHasName(device, search) && checkTypeDeviceFilter(device, type))
      .map((device) => ({ key: getDeviceKey(device), device }));
    return title && found.length ? [{ key: `title ${key}`, title }, ...found] : found;
  });
  // A device may be listed twice, so the keys have to be made unique.
  const keys = listKeys(lines, ({ key }) => key);
  return lines.map((line, index) => ({ ...line, key: keys[index] }));
}

/** Stores the devices of the visible tab in `listed`, so that the screen's "Select all" selects only those. */
export function useTrackListedDevices(
  lines: readonly DeviceLine[],
  isShown: boolean,
  listed: RefObject<DeviceRecord[]>,
) {
  useLayoutEffect(() => {
    if (isShown) listed.current = lines.flatMap((line) => ('device' in line ? line.device : []));
  });
}

export const getLineKey = ({ key }: DeviceLine): string => key;

/** Whether to render the rows of a tab. False for the first render after it opens, so that the tab appears at once. */
export function useShouldRenderRows(isShown: boolean): boolean {
  const [wasShown, setWasShown] = useState(isShown);
  if (isShown && !wasShown) setWasShown(true);
  return useDeferredValue(wasShown, false);
}
