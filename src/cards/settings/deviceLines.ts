import { type RefObject, useDeferredValue, useLayoutEffect, useState } from 'react';
import { checkTypeDeviceFilter, getHasName } from '@/store/services/searchHelpers';
import type { DeviceRecord } from '@/store/types';

export interface DeviceSection {
  key: string;
  /** The room's name. */
  title?: string;
  devices: DeviceRecord[];
}

/** What a list draws one below the other. */
type DeviceLine = { title: string } | { device: DeviceRecord };

/** The devices of a name and a type, each room's under its name. */
export const linesOf = (sections: readonly DeviceSection[], search: string, type: string): DeviceLine[] =>
  sections.flatMap(({ title, devices }): DeviceLine[] => {
    const found = devices.filter(
      (device) => getHasName(device, search) && checkTypeDeviceFilter(device, type),
    );
    return title && found.length
      ? [{ title }, ...found.map((device) => ({ device }))]
      : found.map((device) => ({ device }));
  });

/** Keeps for the screen what the tab in front lists: "Select all" takes that and no more. */
export function useListed(lines: readonly DeviceLine[], isShown: boolean, listed: RefObject<DeviceRecord[]>) {
  useLayoutEffect(() => {
    if (isShown) listed.current = lines.flatMap((line) => ('device' in line ? line.device : []));
  });
}

/** One device may stand in the list twice. */
export const lineKey = (line: DeviceLine, index: number): string =>
  'title' in line ? `title ${index}` : `${line.device.devid} ${line.device.remoteid ?? ''} ${index}`;

/** The screen or the tab is there at once, and its rows with the next drawing after the user has come to it. */
export function useReadyRows(isShown: boolean): boolean {
  const [wasShown, setWasShown] = useState(isShown);
  if (isShown && !wasShown) setWasShown(true);
  return useDeferredValue(wasShown, false);
}
