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
])('a curtain sent to %p stops at %p', (level, stop) => {
  expect(getValueFromLevel(getLevelFromValue(level))).toBe(stop);
});

test('a step that no curtain has gives no level', () => {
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
])('the text %p holds the number %p', (text, value) => expect(stringToNumber(text)).toBe(value));

test.each([
  ['ff:a5:00', '#ffa500'],
  ['0:ff:NaN', '#00ff00'],
  ['10:20:30:ff', '#102030'],
  ['', '#000000'],
])('a light that reports %p is drawn %p', (colour, drawn) => {
  expect(getColorFromLevel(colour)).toBe(drawn);
});

test('a picked colour becomes three channels', () => {
  expect([getLevelFromColor('#FFA500'), getLevelFromColor()]).toEqual(['FF:A5:00', '00:00:00']);
});
