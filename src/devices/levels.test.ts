import { getColorFromLevel, getLevelFromColor } from './colours/spectrum';
import { getLevelFromValue, getValueFromLevel, stringToNumber } from './levels';

test.each([
  [0, 0],
  [1, 17],
  [17, 17],
  [18, 33],
  ['40', 50],
  [45, 50],
  [99.9, 99],
  [120, 99],
  ['none', 99],
])('rounds the curtain level %p to the step at %p', (level, stop) => {
  expect(getValueFromLevel(getLevelFromValue(level))).toBe(stop);
});

test('an unknown curtain step has no level', () => {
  expect([getValueFromLevel(7), getValueFromLevel(-1), getValueFromLevel('3')]).toEqual([
    undefined,
    undefined,
    50,
  ]);
});

test.each([
  ['0', 0],
  [' 12 kg', 12],
  ['-1', -1],
  ['none', Number.NaN],
])('parses %p as the number %p', (text, value) => expect(stringToNumber(text)).toBe(value));

test.each([
  ['ff:a5:00', '#ffa500'],
  ['0:ff:NaN', '#00ff00'],
  ['10:20:30:ff', '#102030'],
  ['', '#000000'],
])('converts the reported colour %p to %p', (colour, drawn) => {
  expect(getColorFromLevel(colour)).toBe(drawn);
});

test('converts a picked colour like #FFA500 to the format FF:A5:00', () => {
  expect([getLevelFromColor('#FFA500'), getLevelFromColor()]).toEqual(['FF:A5:00', '00:00:00']);
});
