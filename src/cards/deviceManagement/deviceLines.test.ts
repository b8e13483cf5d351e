/*
 * Checks that `filterDeviceLines` gives lines unique keys that survive the removal of another
 * line.
 */
import type { DeviceRecord } from '@/store/types';
import { filterDeviceLines } from './deviceLines';

const device = (devid: string, remoteid?: string): DeviceRecord => ({
  devid,
  remoteid,
  name: devid,
  type: 'SWITCH',
});
const keysOf = (...devices: DeviceRecord[]) =>
  filterDeviceLines([{ key: 'hall', title: 'Hall', devices }], '', '-1').map(({ key }) => key);

test('a list line keeps its React key when a line above is removed', () => {
  const [lamp, box, tv] = [device('lamp'), device('box'), device('box', 'tv')];
  // `box` is listed twice on purpose. With the title line at index 0, `lamp` is index 1, the key
  // left out below.
  const before = keysOf(lamp, box, tv, box);
  expect(new Set(before).size).toBe(5);
  expect(keysOf(box, tv, box)).toEqual(before.filter((_, index) => index !== 1));
});
