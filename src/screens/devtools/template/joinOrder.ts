import type { DeviceRecord } from '@/store/types';

/**
 * Sorts devices by the order in which an installer joined them, using the numbers in their hashes: "zwave-5-6-1" is
 * endpoint 1 of node 6. Devices with the same numbers stay in the order of the home.
 */
export function sortByJoinOrder(devices: readonly DeviceRecord[]): DeviceRecord[] {
  return devices
    .map((device) => ({ device, numbers: parseHashNumbers(device.hash ?? '') }))
    .sort((a, b) => {
      const differingIndex = a.numbers.findIndex((number, index) => number !== b.numbers[index]);
      return differingIndex < 0 ? 0 : a.numbers[differingIndex] < b.numbers[differingIndex] ? -1 : 1;
    })
    .map(({ device }) => device);
}

/** Returns the numbers by which devices are sorted. A missing number is infinite, so that its device comes last. */
function parseHashNumbers(hash: string): number[] {
  const [, home = '', node = '', endpoint = ''] = hash.split('-');
  return [home + node, node, endpoint].map((text) => {
    const number = Number.parseInt(text, 10);
    return Number.isNaN(number) ? Number.POSITIVE_INFINITY : number;
  });
}
