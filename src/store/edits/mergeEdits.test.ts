import { mergeEdits } from './mergeEdits';

const lamp = { devid: 'lamp', execution: { command: 'OnOff', params: { on: true } } };
const lampOff = { devid: 'lamp', execution: { command: 'OnOff', params: { on: false } } };
const fan = { devid: 'fan' };
const lock = { devid: 'lock' };
const out = (...devices: object[]) => ({ out: { devices } });
const at = (starttime: string, endtime: string) => ({ in: { schedule: { starttime, endtime } } });

test.each<[string, opened: object, edited: object, now: object, result: object]>([
  ['different fields', { a: 1, b: 1 }, { a: 2, b: 1 }, { a: 1, b: 3, c: 4 }, { a: 2, b: 3, c: 4 }],
  [
    'a field that both changed, which keeps the own value',
    { a: 1, b: 1 },
    { a: 2, b: 1 },
    { a: 3, b: 4 },
    { a: 2, b: 4 },
  ],
  [
    'the start and end of a time window',
    at('07:00', '08:00'),
    at('06:00', '08:00'),
    at('07:00', '09:00'),
    at('06:00', '09:00'),
  ],
  [
    'added and removed entries',
    out(lamp, fan),
    out(lamp, lock),
    out(fan, { devid: 'tv' }),
    out(lock, { devid: 'tv' }),
  ],
  [
    'an entry that others removed while it was changed',
    out(lamp, fan),
    out(lampOff, fan),
    out(fan),
    out(lampOff, fan),
  ],
  [
    'one of two actions of a device',
    out(lamp, lampOff),
    out(lampOff),
    out(lamp, lampOff, fan),
    out(lampOff, fan),
  ],
  [
    'an action that others changed, after the one before it was removed',
    out(lamp, lampOff),
    out(lampOff),
    out(lamp, { ...lampOff, delay: 9 }),
    out({ ...lampOff, delay: 9 }),
  ],
  [
    'an action that was changed, after others removed the one before it',
    out(lamp, lampOff),
    out(lamp, { ...lampOff, delay: 9 }),
    out(lampOff),
    out({ ...lampOff, delay: 9 }),
  ],
  [
    'an action of a device that others moved to another room',
    out({ ...lamp, roomid: 1 }),
    out({ ...lampOff, roomid: 1 }),
    out({ ...lamp, roomid: 2 }),
    out({ ...lampOff, roomid: 1 }),
  ],
  ['lists of plain ids', { rooms: [1, 2] }, { rooms: [1] }, { rooms: [1, 2, 3] }, { rooms: [1, 3] }],
  [
    'an action that both changed, which is replaced as a whole',
    { a: lamp.execution },
    { a: lampOff.execution },
    { a: { command: 'Stop' } },
    { a: lampOff.execution },
  ],
  ['a removed field', { in: { x: 1 }, b: 1 }, { in: {}, b: 1 }, { in: { x: 1 }, b: 2 }, { in: {}, b: 2 }],
])('merges own edits with those by others: %s', (_what, opened, edited, now, result) => {
  expect(mergeEdits(opened, edited, now)).toEqual(result);
});
