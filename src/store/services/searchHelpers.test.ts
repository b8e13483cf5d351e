/*
 * Checks the text search, the device search and the type filter, including blank queries and
 * missing values.
 */
import { checkTypeDeviceFilter, getHasName, searchHasText } from './searchHelpers';

// Spaces become underscores in both text and query, so "living room" finds "Living_room".
test.each([
  ['Nhà của tôi', 'nha', true],
  ['Nhà của tôi', ' NHA CUA ', true],
  ['Nhà của tôi', 'nhac', false],
  ['Living_room', 'living room', true],
  ['Đèn', 'ĐÈN', true],
  [undefined, '   ', true],
  [undefined, 'a', false],
])('the text "%s" matches the search "%s": %s', (text, query, isFound) => {
  expect(searchHasText(text, query)).toBe(isFound);
});

// Only the last six characters of the id are searched: "00abCD" fits "00ABCD", but "f00abcd" is
// one character too long.
test.each([
  ['phòng', true],
  ['ZWAVE-11', true],
  ['00abCD', true],
  ['f00abcd', false],
  ['', true],
])('a device matches the search "%s": %s', (query, isFound) => {
  const device = { devid: 'hub_F00ABCD', macdev: 'zwave-11', name: 'Phong khach', type: 'LIGHT' };
  expect(getHasName(device, query)).toBe(isFound);
});

test('a search skips a device whose name is not a string', () => {
  // The id would match "7", but trimming the numeric name throws first, and `getHasName` turns
  // that into false.
  expect(getHasName({ devid: 7, type: 'LIGHT', name: 5 as unknown as string }, '7')).toBe(false);
});

test('the type filter -1 matches everything', () => {
  const light = { devid: 1, type: 'LIGHT' };
  expect([checkTypeDeviceFilter(undefined, -1), checkTypeDeviceFilter(light, '-1')]).toEqual([true, true]);
  expect([checkTypeDeviceFilter(light, 'LIGHT'), checkTypeDeviceFilter(light, 'FAN')]).toEqual([true, false]);
});
