import {
  getActiveButtonIr,
  irGetIconAndNameTV,
  irv2GetIconAndNameSTB,
  irv2GetIconAndNameTV,
} from './buttons';
import { getIrAcDataCommand, getIrDataCommand } from './frames';
import { IR_ID_TV, IRV2_ID_STB, IRV2_ID_TV } from './vocabulary';

test.each([
  ['IR_TV', 14, 300, '1201012CabCD4C'],
  ['IR_STB', '0', '300', '0401012CabCD4C'],
  ['IR_FAN', 300, 0x10abc, '30010ABCabCD4C'],
  ['IR_DVD', 14, 300, undefined],
  ['IR_TV', undefined, 300, undefined],
])(
  'the infrared frame for a button of %s with code length %p and rule %p is %p',
  (kind, length, rule_id, frame) => {
    expect(getIrDataCommand(kind, { length, rule_id }, 'abCD')).toBe(frame);
  },
);

describe('the infrared template of an air conditioner', () => {
  const frame = (template?: string) => getIrAcDataCommand(template, 1, 3, 10, 24, 0);

  test.each([
    [`'0A' + $_pow + "-" + $_mod + '-' + $_fa + '-' + $_tem + '-' + $_swi`, '0A1-3-10-24-0'],
    [`'0' + ($_tem - 16) + ($_swi == 0 ? 'FF' : '00') + ($_mod << 2 | $_pow)`, '08FF13'],
    ['$_tem * 2', '48'],
  ])('%s produces the frame %s', (template, expected) => expect(frame(template)).toBe(expected));

  test.each([
    undefined,
    '',
    '$_tem + $_tem',
    `'$_tem$_tem'`,
    `'0A' +`,
    'globalThis',
    `'a'.constructor`,
    `''['constructor']['constructor']('return 1')()`,
    `(() => 'A')()`,
    `x = 'A'`,
    `'A'; 'B'`,
    '0 / 0',
  ])('%s produces no frame', (template) => expect(frame(template)).toBe(''));
});

test('every button of an infrared remote has a different label', () => {
  const labels = (ids: object, describeButton: (id: string) => { displayName: string }) =>
    new Set(Object.values(ids).map((id) => describeButton(id).displayName)).size;
  expect(labels(IR_ID_TV, irGetIconAndNameTV)).toBe(28);
  expect(labels(IRV2_ID_TV, irv2GetIconAndNameTV)).toBe(27);
  expect(labels(IRV2_ID_STB, irv2GetIconAndNameSTB)).toBe(29);
  expect(irGetIconAndNameTV('other')).toEqual({ icon: 'icon-ir-tv-0', name: '', displayName: 'Channel 0' });
});

test("a remote's button is active if the remote has learned a command for it", () => {
  expect(getActiveButtonIr('tv_power', [{ buttonId: 'tv_mute' }, { buttonId: 'tv_power' }])).toBe(true);
  expect(getActiveButtonIr('tv_power', [{ buttonId: 'tv_mute' }])).toBe(false);
  expect(getActiveButtonIr('tv_power')).toBe(false);
});
