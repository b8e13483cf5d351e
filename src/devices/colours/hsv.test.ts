/*
 * Checks the colour conversions in both directions, including rounding and hues outside the usual
 * range.
 */
import { hex2Hsv, hsv2Hex } from './hsv';

test.each([
  ['#ff0000', 0, 100, 100],
  ['#00ff00', 120, 100, 100],
  ['#0000ff', 240, 100, 100],
  ['#ffffff', 0, 0, 100],
  ['#000000', 0, 0, 0],
  ['#336699', 210, 67, 60],
])('%s has hue %d, saturation %d and value %d', (hex, h, s, v) => {
  expect(hex2Hsv(hex)).toEqual({ h, s, v });
  // Compares HSV, not hex, because rounding can shift a channel: 210, 67, 60 gives '#326699', not
  // '#336699', yet reads back as the same three numbers.
  expect(hex2Hsv(hsv2Hex({ h, s, v }))).toEqual({ h, s, v });
});

test('a negative hue wraps around the colour wheel', () => {
  expect(hsv2Hex({ h: -60, s: 100, v: 100 })).toBe('#ff00ff');
  expect(hsv2Hex({ h: 300, s: 100, v: 100 })).toBe('#ff00ff');
  expect(hsv2Hex({ h: 77, s: 50.5, v: 0 })).toBe('#000000');
});
