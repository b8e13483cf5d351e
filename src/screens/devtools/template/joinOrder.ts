import type { DeviceRecord } from '@/store/types';

/**
 * Sorts devices by the order in which an installer joined them, using the numbers in their hashes: "zwave-5-6-1" is
 * endpoint 1 of node 6. The home's own order begins with the newest device, so it only decides between equal numbers.
 */
export function sortByJoinOrder(devices: readonly DeviceRecord[]): DeviceRecord[] {
  return devices
    .map((device) => ({ device, numbers: numbersOf(device.hash ?? '') }))
    .sort((a, b) => {
      const differs = a.numbers.findIndex((number, index) => number !== b.numbers[index]);
      return differs < 0 ? 0 : a.numbers[differs] < b.numbers[differs] ? -1 : 1;
    })
    .map(({ device }) => device);
}

/** Returns the numbers by which devices are sorted. A missing one is infinite, so that its device comes last. */
function numbersOf(hash: string): number[] {
  const [, home = '', node = '', endpoint = ''] = hash.split('-');
  return [home + node, node, endpoint].map((text) => {
    const number = Number.parseInt(text, 10);
    return Number.isNaN(number) ? Number.POSITIVE_INFINITY : number;
  });
}
