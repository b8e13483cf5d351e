import { mergeEdits } from './mergeEdits';

const lamp = { devid: 'lamp', execution: { command: 'OnOff', params: { on: true } } };
const lampOff = { devid: 'lamp', execution: { command: 'OnOff', params: { on: false } } };
const fan = { devid: 'fan' };
const lock = { devid: 'lock' };
const out = (...devices: object[]) => ({ out: { devices } });
const at = (starttime: string, endtime: string) => ({ in: { schedule: { starttime, endtime } } });

test.each<[string, opened: object, edited: object, now: object, result: object]>([
  [
    'both change different fields',
    { a: 1, b: 1 },
    { a: 2, b: 1 },
    { a: 1, b: 3, c: 4 },
    { a: 2, b: 3, c: 4 },
  ],
  [
    "the user's value wins in a field that both change",
    { a: 1, b: 1 },
    { a: 2, b: 1 },
    { a: 3, b: 4 },
    { a: 2, b: 4 },
  ],
  [
    'the user changes the start and the other the end of a time window',
    at('07:00', '08:00'),
    at('06:00', '08:00'),
    at('07:00', '09:00'),
    at('06:00', '09:00'),
  ],
  [
    'both add one device and remove another',
    out(lamp, fan),
    out(lamp, lock),
    out(fan, { devid: 'tv' }),
    out(lock, { devid: 'tv' }),
  ],
  [
    'an action that the user changes stays, even if the other removes it',
    out(lamp, fan),
    out(lampOff, fan),
    out(fan),
    out(lampOff, fan),
  ],
  [
    'the user removes one of two actions for the same device',
    out(lamp, lampOff),
    out(lampOff),
    out(lamp, lampOff, fan),
    out(lampOff, fan),
  ],
  [
    'the user removes the first action, and the other changes the second',
    out(lamp, lampOff),
    out(lampOff),
    out(lamp, { ...lampOff, delay: 9 }),
    out({ ...lampOff, delay: 9 }),
  ],
  [
    'the user changes the second action, and the other removes the first',
    out(lamp, lampOff),
    out(lamp, { ...lampOff, delay: 9 }),
    out(lampOff),
    out({ ...lampOff, delay: 9 }),
  ],
  [
    'the user changes an action whose device the other moves to another room',
    out({ ...lamp, roomid: 1 }),
    out({ ...lampOff, roomid: 1 }),
    out({ ...lamp, roomid: 2 }),
    out({ ...lampOff, roomid: 1 }),
  ],
  [
    'the user removes an id from a list, and the other adds one',
    { rooms: [1, 2] },
    { rooms: [1] },
    { rooms: [1, 2, 3] },
    { rooms: [1, 3] },
  ],
  [
    "the user's command wins if both change it",
    { a: lamp.execution },
    { a: lampOff.execution },
    { a: { command: 'Stop' } },
    { a: lampOff.execution },
  ],
  [
    'the user removes a field',
    { in: { x: 1 }, b: 1 },
    { in: {}, b: 1 },
    { in: { x: 1 }, b: 2 },
    { in: {}, b: 2 },
  ],
])('merges the edits of the user and another person: %s', (_what, opened, edited, now, result) => {
  expect(mergeEdits(opened, edited, now)).toEqual(result);
});
