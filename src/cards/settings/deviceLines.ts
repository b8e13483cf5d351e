import { type RefObject, useDeferredValue, useLayoutEffect, useState } from 'react';
import { deviceKey } from '@/store/automations/outputActions';
import { checkTypeDeviceFilter, getHasName } from '@/store/services/searchHelpers';
import type { DeviceRecord } from '@/store/types';
import { listKeys } from '@/ui/lists/listKeys';

export interface DeviceSection {
  key: string;
  /** The room's name. */
  title?: string;
  devices: DeviceRecord[];
}

/** What a list draws one below the other. */
type DeviceLine = { key: string } & ({ title: string } | { device: DeviceRecord });

/** The devices of a name and a type, each room's under its name. */
export function linesOf(sections: readonly DeviceSection[], search: string, type: string): DeviceLine[] {
  const lines = sections.flatMap(({ key, title, devices }): DeviceLine[] => {
    const found = devices
      .filter((device) => getHasName(device, search) && checkTypeDeviceFilter(device, type))
      .map((device) => ({ key: deviceKey(device), device }));
    return title && found.length ? [{ key: `title ${key}`, title }, ...found] : found;
  });
  // One device may stand in the list twice.
  const keys = listKeys(lines, ({ key }) => key);
  return lines.map((line, place) => ({ ...line, key: keys[place] }));
}

/** Keeps for the screen what the tab in front lists: "Select all" takes that and no more. */
export function useListed(lines: readonly DeviceLine[], isShown: boolean, listed: RefObject<DeviceRecord[]>) {
  useLayoutEffect(() => {
    if (isShown) listed.current = lines.flatMap((line) => ('device' in line ? line.device : []));
  });
}

export const lineKey = ({ key }: DeviceLine): string => key;

/** The screen or the tab is there at once, and its rows with the next drawing after the user has come to it. */
export function useReadyRows(isShown: boolean): boolean {
  const [wasShown, setWasShown] = useState(isShown);
  if (isShown && !wasShown) setWasShown(true);
  return useDeferredValue(wasShown, false);
}
