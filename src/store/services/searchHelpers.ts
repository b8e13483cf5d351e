import { converUtf8 } from '@/store/appUtils';
import type { DeviceRecord } from '@/store/types';

const joinWords = (text: string): string => text.replace(/\s/g, '_');
const fieldForm = (text: string): string => converUtf8(joinWords(text.trim().toLowerCase()));
const queryForm = (text: string): string => joinWords(converUtf8(text.trim()).toLowerCase());

/** Whether a text holds what was typed, whatever its case and Vietnamese marks. */
export function searchHasText(text: string | undefined, query: string): boolean {
  if (!query.trim()) return true;
  return !!text && fieldForm(text).includes(queryForm(query));
}

/** By name, by the hub's name for it, or by the last characters of its id, as people read them off the label. */
export function getHasName(device: DeviceRecord | undefined, query: string): boolean {
  if (!query.trim()) return true;
  if (!device) return false;
  try {
    return [device.name, device.macdev, String(device.devid).slice(-6)].some((text) =>
      searchHasText(text, query),
    );
  } catch {
    return false;
  }
}

/** `filter` is a device type, or -1 for all of them. */
export const checkTypeDeviceFilter = (device: DeviceRecord | undefined, filter: string | number): boolean =>
  String(filter) === '-1' || (!!device && device.type === filter);
