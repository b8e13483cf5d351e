import { startFakeClock, stopFakeClock } from '@tests/peers/clock';
import { homeConfigDefault } from '../slices/homeConfig';
import type { RuleRecord } from '../types';
import {
  areIdsUncertain,
  discardAllSentChanges,
  discardSentChanges,
  latestRecord,
  latestRecords,
  markChangeAccepted,
  markChangeReported,
  trackSentChange,
  waitUntilReported,
} from './sentChanges';

type Fields = Record<string, unknown>;

beforeEach(startFakeClock);
afterEach(() => {
  discardAllSentChanges();
  stopFakeClock();
});

const changeOf = (reqid: string) => ({ ruleid: '5', [reqid]: 'own' });

/**
 * Simulates a hub with one rule, which sends reports when the test says so, and a phone that stores the latest report.
 */
function homeWithRule() {
  let onHub: Fields = { ruleid: '5', name: 'Night' };
  let held: Fields[] = [onHub];
  const reports: Record<string, Fields> = {};
  const take = (change: Fields, reqid?: string) => {
    onHub = { ...onHub, ...change };
    if (reqid) reports[reqid] = onHub;
  };
  const show = (record: Fields, reqid?: string) => {
    markChangeReported('rules', reqid);
    held = [record];
  };
  const state = () => ({ homeConfig: { ...homeConfigDefault, rules: held as unknown as RuleRecord[] } });
  const acts: Record<string, (reqid: string) => void> = {
    ask(reqid) {
      trackSentChange(reqid, 'post', 'rules', [changeOf(reqid)]);
      take(changeOf(reqid), reqid);
    },
    confirm: markChangeAccepted,
    send(reqid) {
      acts.ask(reqid);
      markChangeAccepted(reqid);
    },
    report: (reqid) => show(reports[reqid], reqid),
    refuse: (reqid) => discardSentChanges([reqid]),
    readAnewFor(reqid) {
      show(onHub);
      discardSentChanges([reqid]);
    },
    othersEdit(field) {
      take({ [field]: 'theirs' });
      show(onHub);
    },
    wait: (seconds) => jest.advanceTimersByTime(Number(seconds) * 1000),
    delete(reqid) {
      trackSentChange(reqid, 'delete', 'rules', ['5']);
      markChangeAccepted(reqid);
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
  ['both sent changes before any report', 'send a, send b', { a: 'own', b: 'own' }],
  [
    'both sent changes while the report of the second is missing',
    'send a, send b, report a',
    { a: 'own', b: 'own' },
  ],
  [
    'sent changes together with changes by others',
    'send a, send b, report a, othersEdit c',
    { a: 'own', b: 'own', c: 'theirs' },
  ],
  [
    'both sent changes if their reports arrive in reverse order',
    'send a, send b, report b, report a',
    { a: 'own', b: 'own' },
  ],
  [
    'a change by others that follows reports in reverse order',
    'send a, send b, report b, report a, othersEdit b',
    { a: 'own', b: 'theirs' },
  ],
  [
    'both sent changes if the report of the first arrives twice',
    'send a, send b, report a, report a',
    { a: 'own', b: 'own' },
  ],
  [
    'a change by others that follows the report of a sent change',
    'send a, report a, othersEdit a',
    { a: 'theirs' },
  ],
  [
    'changes by others after the report of a sent change was lost',
    'send a, send b, report b, readAnewFor a, othersEdit a, othersEdit b',
    { a: 'theirs', b: 'theirs' },
  ],
  [
    'a change by others if the sent change was reported before its confirmation',
    'ask a, report a, confirm a, othersEdit a',
    { a: 'theirs' },
  ],
  ['a sent change that has not been reported for 59 seconds', 'send a, wait 59', { a: 'own' }],
  ['the stored record if a sent change has not been reported for 60 seconds', 'send a, wait 60', {}],
  ['the stored record while a sent change is not confirmed', 'ask a', {}],
  ['only the accepted change after another one was refused', 'ask a, send b, refuse a', { b: 'own' }],
  ['no record after a deletion', 'send a, delete b, report a', undefined],
])('the next change is based on %s', (_, steps, expected) => {
  const { run, state } = homeWithRule();
  run(steps);
  const record = expected && { ruleid: '5', name: 'Night', ...expected };
  expect(latestRecord(state(), 'rules', 5)).toEqual(record);
  expect(latestRecords(state(), 'rules')).toEqual(record ? [record] : []);
});

test('a change to one section or one user keeps the other sections and users', () => {
  const device = {
    devid: 'cam',
    config: { Trigger: { Light: { time: 1, level: 2 }, Sound: {} } },
    shortcut_by_user: { 7: '1', 8: '1' },
  };
  trackSentChange('1', 'post', 'devices', [
    { devid: 'cam', config: { Trigger: { Light: { time: 5 } } }, shortcut_by_user: { 7: '0' } },
  ]);
  markChangeAccepted('1');
  const state = { homeConfig: { ...homeConfigDefault, devices: [device] as never[] } };
  expect(latestRecord(state, 'devices', 'cam')).toEqual({
    devid: 'cam',
    config: { Trigger: { Light: { time: 5 }, Sound: {} } },
    shortcut_by_user: { 7: '0', 8: '1' },
  });
  // The same object, so that components re-render only after a change.
  expect(latestRecord(state, 'devices', 'cam')).toBe(latestRecord(state, 'devices', 'cam'));
});

test.each([
  ['a new record makes ids uncertain', 'post', { name: 'Alarm' }, true],
  ['a deletion makes ids uncertain', 'delete', '5', true],
  ['an edit does not make ids uncertain', 'post', { ruleid: '5', name: 'Alarm' }, false],
] as const)('%s before it is reported', (_, cmd, data, isInDoubt) => {
  trackSentChange('1', cmd, 'rules', [data]);
  markChangeAccepted('1');
  expect([areIdsUncertain('rules'), areIdsUncertain('rooms')]).toEqual([isInDoubt, false]);
  markChangeReported('rules', '1');
  expect(areIdsUncertain('rules')).toBe(false);
});

test('stops waiting after a minute for a report that never arrives', async () => {
  const ended = jest.fn();
  trackSentChange('1', 'delete', 'rules', ['5']);
  void waitUntilReported('rules').then(ended);
  await jest.advanceTimersByTimeAsync(50_000);
  expect(ended).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(11_000);
  expect(ended).toHaveBeenCalled();
});
