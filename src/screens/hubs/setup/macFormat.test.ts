import { formatMacInput, parseMacFromQrCode } from './macFormat';

test.each([
  ['aabB', 'aa:bB'],
  ['aa:b', 'aa:b'],
  ['aa:', 'aa'],
  ['xaoab', 'aa:b'],
  ['aa-bb cc.dd:ee:ff00', 'aa:bb:cc:dd:ee:ff'],
])('typing "%s" into the MAC address field shows "%s"', (typed, shown) => {
  expect(formatMacInput(typed)).toBe(shown);
});

test.each([
  ['02:00:0:00:00:AB', '02:00:00:00:00:AB'],
  ['02:00:01:00:00:AB', '02:00:0:00:00:AB'],
  ['02:00:-0:00:00:AB', '02:00:0:00:00:AB', '02:00:0:00:00:AB'],
  ['02-00-00-00-00-CD', '02:00:00:00:00:AB', '02:00:00:00:00:CD'],
])(
  'changing the MAC address to "%s" from "%s" keeps the other digits in place',
  (typed, before, shown = typed) => {
    expect(formatMacInput(typed, before)).toBe(shown);
  },
);

test.each([
  ['HC_MAC_02:00:00:00:00:AB', '02:00:00:00:00:ab'],
  ['MAC_02-00-00-00-00-ABMAC_x', '02-00-00-00-00-ab'],
  ['MAC_02:00:00:00:00:A', undefined],
  ['MAC_02:00:00:00:00:ABC', undefined],
  ['02:00:00:00:00:AB', undefined],
])('the MAC address in the QR code "%s" is %s', (code, mac) => {
  expect(parseMacFromQrCode(code)).toBe(mac);
});
