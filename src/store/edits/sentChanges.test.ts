import { holdClock, releaseClock } from '@tests/peers/clock';
import { homeConfigDefault } from '../slices/homeConfig';
import type { RuleRecord } from '../types';
import {
  areIdsInDoubt,
  forgetAllSent,
  forgetSent,
  latestRecord,
  latestRecords,
  noteReport,
  noteSent,
  noteTaken,
  untilReported,
} from './sentChanges';

type Fields = Record<string, unknown>;

beforeEach(holdClock);
afterEach(() => {
  forgetAllSent();
  releaseClock();
});

const changeOf = (reqid: string) => ({ ruleid: '5', [reqid]: 'own' });

/** A hub with one rule, which reports when it is told to, and a phone that holds what was reported last. */
function homeWithRule() {
  let onHub: Fields = { ruleid: '5', name: 'Night' };
  let held: Fields[] = [onHub];
  const reports: Record<string, Fields> = {};
  const take = (change: Fields, reqid?: string) => {
    onHub = { ...onHub, ...change };
    if (reqid) reports[reqid] = onHub;
  };
  const show = (record: Fields, reqid?: string) => {
    noteReport('rules', reqid);
    held = [record];
  };
  const state = () => ({ homeConfig: { ...homeConfigDefault, rules: held as unknown as RuleRecord[] } });
  const acts: Record<string, (reqid: string) => void> = {
    ask(reqid) {
      noteSent(reqid, 'post', 'rules', [changeOf(reqid)]);
      take(changeOf(reqid), reqid);
    },
    confirm: noteTaken,
    send(reqid) {
      acts.ask(reqid);
      noteTaken(reqid);
    },
    report: (reqid) => show(reports[reqid], reqid),
    refuse: (reqid) => forgetSent([reqid]),
    readAnewFor(reqid) {
      show(onHub);
      forgetSent([reqid]);
    },
    othersEdit(field) {
      take({ [field]: 'theirs' });
      show(onHub);
    },
    wait: (seconds) => jest.advanceTimersByTime(Number(seconds) * 1000),
    delete(reqid) {
      noteSent(reqid, 'delete', 'rules', ['5']);
      noteTaken(reqid);
    },
  };
  return {
    run(steps: string) {
      for (const step of steps.split(', ')) {
        const [act, what] = step.split(' ');
        acts[act](what);
      }
    },
    state,
  };
}

test.each([
  ['before any report', 'send a, send b', { a: 'own', b: 'own' }],
  ['late', 'send a, send b, report a', { a: 'own', b: 'own' }],
  [
    'when others edit meanwhile',
    'send a, send b, report a, othersEdit c',
    { a: 'own', b: 'own', c: 'theirs' },
  ],
  ['reversed', 'send a, send b, report b, report a', { a: 'own', b: 'own' }],
  [
    'reversed, with a change by others after it',
    'send a, send b, report b, report a, othersEdit b',
    { a: 'own', b: 'theirs' },
  ],
  ['doubled', 'send a, send b, report a, report a', { a: 'own', b: 'own' }],
  ['reported, and changed by others', 'send a, report a, othersEdit a', { a: 'theirs' }],
  [
    'lost',
    'send a, send b, report b, readAnewFor a, othersEdit a, othersEdit b',
    { a: 'theirs', b: 'theirs' },
  ],
  ['reported before it is confirmed', 'ask a, report a, confirm a, othersEdit a', { a: 'theirs' }],
  ['for a minute', 'send a, wait 59', { a: 'own' }],
  ['after a minute', 'send a, wait 60', {}],
  ['on its way', 'ask a', {}],
  ['refused', 'ask a, send b, refuse a', { b: 'own' }],
  ['deleted', 'send a, delete b, report a', undefined],
])('what the next change builds on, %s', (_, steps, expected) => {
  const { run, state } = homeWithRule();
  run(steps);
  const record = expected && { ruleid: '5', name: 'Night', ...expected };
  expect(latestRecord(state(), 'rules', 5)).toEqual(record);
  expect(latestRecords(state(), 'rules')).toEqual(record ? [record] : []);
});

test('a change of one section or of one person leaves the others alone', () => {
  const device = {
    devid: 'cam',
    config: { Trigger: { Light: { time: 1, level: 2 }, Sound: {} } },
    shortcut_by_user: { 7: '1', 8: '1' },
  };
  noteSent('1', 'post', 'devices', [
    { devid: 'cam', config: { Trigger: { Light: { time: 5 } } }, shortcut_by_user: { 7: '0' } },
  ]);
  noteTaken('1');
  const state = { homeConfig: { ...homeConfigDefault, devices: [device] as never[] } };
  expect(latestRecord(state, 'devices', 'cam')).toEqual({
    devid: 'cam',
    config: { Trigger: { Light: { time: 5 }, Sound: {} } },
    shortcut_by_user: { 7: '0', 8: '1' },
  });
  // What shows it is drawn again only when something has changed.
  expect(latestRecord(state, 'devices', 'cam')).toBe(latestRecord(state, 'devices', 'cam'));
});

test.each([
  ['a new record', 'post', { name: 'Alarm' }, true],
  ['a deletion', 'delete', '5', true],
  ['an edit', 'post', { ruleid: '5', name: 'Alarm' }, false],
] as const)('%s leaves ids in doubt, or not, until it is reported', (_, cmd, data, isInDoubt) => {
  noteSent('1', cmd, 'rules', [data]);
  noteTaken('1');
  expect([areIdsInDoubt('rules'), areIdsInDoubt('rooms')]).toEqual([isInDoubt, false]);
  noteReport('rules', '1');
  expect(areIdsInDoubt('rules')).toBe(false);
});

test('the wait for a report ends also when nobody ever makes up for it', async () => {
  const ended = jest.fn();
  noteSent('1', 'delete', 'rules', ['5']);
  void untilReported('rules').then(ended);
  await jest.advanceTimersByTimeAsync(50_000);
  expect(ended).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(11_000);
  expect(ended).toHaveBeenCalled();
});
