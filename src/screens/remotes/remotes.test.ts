/*
 * Checks the two pure parts of the flow, the grouping of names and the building of test frames,
 * without rendering a screen.
 */
import { createTestFrameBuilder } from './createTestFrameBuilder';
import { sortByFirstLetter } from './sortByFirstLetter';

test('manufacturers are sorted by their first letter', () => {
  // "Lark" moves ahead because L precedes S, while "sol" and "Sun" keep their order. A digit, an
  // accented letter and an empty name have no place among A to Z.
  expect(sortByFirstLetter(['sol', 'Sun', '3M', 'Lark', 'Élan', '']).map(({ name }) => name)).toEqual([
    'Lark',
    'sol',
    'Sun',
  ]);
});

test('testing another infrared code set keeps the temperature of the air conditioner', () => {
  const buildFrame = createTestFrameBuilder('IR_AC');
  const codeSet = { cmd_rule: `$_pow + '-' + $_mod + '-' + $_fa + '-' + $_tem + '-' + $_swi` };
  const other = { cmd_rule: `'B' + ($_tem + 0)` };
  // The order matters, as all calls share one builder. The set without a rule returns an empty
  // frame and leaves the temperature at 25, so the next press gives 26.
  expect([
    buildFrame('power', codeSet),
    buildFrame('power', codeSet),
    buildFrame('second', codeSet),
    buildFrame('up', codeSet),
    buildFrame('up', {}),
    buildFrame('up', other),
    buildFrame('power', codeSet),
  ]).toEqual(['1-3-10-24-0', '0-3-10-24-0', '2-4-10-24-0', '2-4-10-25-0', '', 'B26', '1-4-10-26-0']);
});

test('the test keys for a TV or fan send the codes of the selected code set', () => {
  const codeSet = { rule_id: 1, length: 8, ir_code: { power: 'AA', speed: 'BB' } };
  expect(createTestFrameBuilder('IR_TV')('power', codeSet)).toBe('0C010001AA4C');
  expect(createTestFrameBuilder('IR_FAN')('second', codeSet)).toBe('0C010001BB4C');
  // The first set lacks a mute code, and the second kind has no test keys at all. Both give an
  // empty frame, which disables the button.
  expect([
    createTestFrameBuilder('IR_TV')('second', codeSet),
    createTestFrameBuilder('IR_DVD')('power', codeSet),
  ]).toEqual(['', '']);
});
