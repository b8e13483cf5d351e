/*
 * Runs short scripts such as "send a, report a" against a simulated home and compares the latest
 * version of its rule with the expected fields. A change is tracked, then accepted, and from then
 * on laid over the stored record until a report makes it obsolete or a discard or the 60-second
 * limit ends it. The tracked changes live in the tested module and outlast a test, so they are
 * cleared after each one. Expiry depends on the current time, which the tests move by hand with a
 * fake clock.
 */
import { startFakeClock, stopFakeClock } from '@tests/peers/clock';
import { homeConfigDefault } from '../slices/homeConfig';
import type { RuleRecord } from '../types';
import {
  areIdsUncertain,
  discardAllSentChanges,
  discardSentChanges,
  getLatestRecord,
  getLatestRecords,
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

/**
 * The changed field is named after the request, so changes `a` and `b` never overwrite each other
 * and the result shows which of them are included.
 */
const createChange = (reqid: string) => ({ ruleid: '5', [reqid]: 'own' });

/**
 * Simulates a hub with one rule, which sends reports when the test says so, and a phone that stores the latest report.
 */
function homeWithRule() {
  let onHub: Fields = { ruleid: '5', name: 'Night' };
  let stored: Fields[] = [onHub];
  const reports: Record<string, Fields> = {};
  const changeOnHub = (change: Fields, reqid?: string) => {
    onHub = { ...onHub, ...change };
    // Keeps the rule as it was right after this change. In "send a, send b, report a", the report
    // therefore lacks `b`, and the test can tell whether `b` is applied again.
    if (reqid) reports[reqid] = onHub;
  };
  const storeReport = (record: Fields, reqid?: string) => {
    markChangeReported('rules', reqid);
    stored = [record];
  };
  const state = () => ({ homeConfig: { ...homeConfigDefault, rules: stored as unknown as RuleRecord[] } });
  const actions: Record<string, (reqid: string) => void> = {
    request(reqid) {
      trackSentChange(reqid, 'post', 'rules', [createChange(reqid)]);
      changeOnHub(createChange(reqid), reqid);
    },
    accept: markChangeAccepted,
    send(reqid) {
      actions.request(reqid);
      markChangeAccepted(reqid);
    },
    report: (reqid) => storeReport(reports[reqid], reqid),
    refuse: (reqid) => discardSentChanges([reqid]),
    // Stands for a report that got lost: the current rule arrives without a request id, then the
    // change is dropped. Without the discard, `a` would stay the oldest unreported change and keep
    // `b` applied over what others edit later.
    reload(reqid) {
      storeReport(onHub);
      discardSentChanges([reqid]);
    },
    othersEdit(field) {
      changeOnHub({ [field]: 'theirs' });
      // Without a request id the report matches no sent change. It still clears changes already
      // marked as reported, provided that no older one is waiting.
      storeReport(onHub);
    },
    wait: (seconds) => jest.advanceTimersByTime(Number(seconds) * 1000),
    // The simulated hub keeps its rule, so a later "report a" stores the rule again and only the
    // tracked deletion hides it.
    delete(reqid) {
      trackSentChange(reqid, 'delete', 'rules', ['5']);
      markChangeAccepted(reqid);
    },
  };
  return {
    run(steps: string) {
      for (const step of steps.split(', ')) {
        const [action, argument] = step.split(' ');
        actions[action](argument);
      }
    },
    state,
  };
}

// In "send a, send b, report b, report a", the report of `b` only marks it, because `a` is older
// and unreported. The report of `a` then stores a rule without `b`, and the kept change adds it
// again. The next report clears `b`, so another user's value wins from there on.
test.each([
  ['contains both sent changes before they are reported', 'send a, send b', { a: 'own', b: 'own' }],
  [
    'contains both sent changes while the report of the second is missing',
    'send a, send b, report a',
    { a: 'own', b: 'own' },
  ],
  [
    "contains sent changes together with another user's change",
    'send a, send b, report a, othersEdit c',
    { a: 'own', b: 'own', c: 'theirs' },
  ],
  [
    'contains both sent changes if their reports arrive in reverse order',
    'send a, send b, report b, report a',
    { a: 'own', b: 'own' },
  ],
  [
    "contains another user's change that follows reports in reverse order",
    'send a, send b, report b, report a, othersEdit b',
    { a: 'own', b: 'theirs' },
  ],
  [
    'contains both sent changes if the report of the first arrives twice',
    'send a, send b, report a, report a',
    { a: 'own', b: 'own' },
  ],
  [
    "contains another user's change that follows the report of a sent change",
    'send a, report a, othersEdit a',
    { a: 'theirs' },
  ],
  [
    "contains another user's changes after the report of a sent change was lost",
    'send a, send b, report b, reload a, othersEdit a, othersEdit b',
    { a: 'theirs', b: 'theirs' },
  ],
  [
    "contains another user's change if the sent change was reported before it was accepted",
    'request a, report a, accept a, othersEdit a',
    { a: 'theirs' },
  ],
  ['contains a sent change that has not been reported for 59 seconds', 'send a, wait 59', { a: 'own' }],
  ['no longer contains a sent change that has not been reported for 60 seconds', 'send a, wait 60', {}],
  ['does not contain a sent change before it is accepted', 'request a', {}],
  ['does not contain a refused change', 'request a, send b, refuse a', { b: 'own' }],
  ['is missing after the rule has been deleted', 'send a, delete b, report a', undefined],
])('the latest version of a rule %s', (_, steps, expected) => {
  const { run, state } = homeWithRule();
  run(steps);
  const record = expected && { ruleid: '5', name: 'Night', ...expected };
  // The id is a number here while the record holds the string '5', so the lookup has to match
  // across both types.
  expect(getLatestRecord(state(), 'rules', 5)).toEqual(record);
  expect(getLatestRecords(state(), 'rules')).toEqual(record ? [record] : []);
});

test("a change to one of a camera's settings keeps the other settings", () => {
  const device = {
    devid: 'cam',
    config: { Trigger: { Light: { time: 1, level: 2 }, Sound: {} } },
    shortcut_by_user: { 7: '1', 8: '1' },
  };
  // `config` is merged two levels deep, so `Sound` stays but `Light` is replaced as a whole and
  // loses `level: 2`. `shortcut_by_user` is merged one level deep, so entry 8 stays.
  trackSentChange('1', 'post', 'devices', [
    { devid: 'cam', config: { Trigger: { Light: { time: 5 } } }, shortcut_by_user: { 7: '0' } },
  ]);
  markChangeAccepted('1');
  const state = { homeConfig: { ...homeConfigDefault, devices: [device] as never[] } };
  expect(getLatestRecord(state, 'devices', 'cam')).toEqual({
    devid: 'cam',
    config: { Trigger: { Light: { time: 5 }, Sound: {} } },
    shortcut_by_user: { 7: '0', 8: '1' },
  });
  // The same object, so that components re-render only after a change.
  expect(getLatestRecord(state, 'devices', 'cam')).toBe(getLatestRecord(state, 'devices', 'cam'));
});

test.each([
  ['uncertain until a new rule is reported', 'post', { name: 'Alarm' }, true],
  ['uncertain until a deletion is reported', 'delete', '5', true],
  ['certain even before an edit is reported', 'post', { ruleid: '5', name: 'Alarm' }, false],
] as const)('the ids of the rules are %s', (_, cmd, data, areUncertain) => {
  trackSentChange('1', cmd, 'rules', [data]);
  markChangeAccepted('1');
  // Changes are kept by type, so one to the rules must leave the rooms certain.
  expect([areIdsUncertain('rules'), areIdsUncertain('rooms')]).toEqual([areUncertain, false]);
  markChangeReported('rules', '1');
  expect(areIdsUncertain('rules')).toBe(false);
});

test('stops waiting for a missing report after one minute', async () => {
  const ended = jest.fn();
  trackSentChange('1', 'delete', 'rules', ['5']);
  // Not awaited, since the promise can only resolve once the clock is moved below.
  void waitUntilReported('rules').then(ended);
  // The change expires after 60 seconds and is polled every 100 ms, so the wait is still running
  // at 50 seconds and has ended by 61.
  await jest.advanceTimersByTimeAsync(50_000);
  expect(ended).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(11_000);
  expect(ended).toHaveBeenCalled();
});
