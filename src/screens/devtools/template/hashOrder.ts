import type { DeviceRecord } from '@/store/types';

/**
 * The order in which an installer joined the devices, as far as their hashes tell: "zwave-5-6-1" is endpoint 1 of
 * node 6. Newly joined ones come first in the home's list, so that can't be asked before the numbers.
 */
export function inHashOrder(devices: readonly DeviceRecord[]): DeviceRecord[] {
  return devices
    .map((device) => ({ device, numbers: numbersOf(device.hash ?? '') }))
    .sort((a, b) => {
      const differs = a.numbers.findIndex((number, index) => number !== b.numbers[index]);
      return differs < 0 ? 0 : a.numbers[differs] < b.numbers[differs] ? -1 : 1;
    })
    .map(({ device }) => device);
}

/** A missing number counts as the highest. */
function numbersOf(hash: string): number[] {
  const [, home = '', node = '', endpoint = ''] = hash.split('-');
  return [home + node, node, endpoint].map((text) => {
    const number = Number.parseInt(text, 10);
    return Number.isNaN(number) ? Number.POSITIVE_INFINITY : number;
  });
}
