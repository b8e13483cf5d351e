import { holdClock, passTimeUntil, releaseClock } from '@tests/peers/clock';
import { FakeHome } from '@tests/peers/fakeHome';
import { ok, refusal } from '@tests/peers/peer';
import { phoneWithCloud, type RunningApp } from '@tests/peers/runningApp';
import { sampleDevice } from '@tests/peers/sampleHome';
import { until } from '@tests/peers/until';
import { connection } from '@/connection';
import { selectHome } from '@/store/actions/homeActions';
import { API_TYPES } from '@/store/protocol/endpoints';
import { arm, disarm } from './arming';

const phone = phoneWithCloud();
afterEach(releaseClock);
const { doorContact, motionSensor, smokeSensor, lamp, dimmer } = sampleDevice;

/** Signs in to a home with such a rule. */
async function openArmed(devids: string[], account = phone.cloud.anna): Promise<RunningApp> {
  phone.cloud.home.edit('rules', [watching(...devids)]);
  const app = await phone.signIn(account);
  await until(() => app.state().homeConfig.rules.some(({ ruleid }) => ruleid === 'alarm'));
  holdClock();
  return app;
}
const watching = (...devids: string[]) => ({
  ruleid: 'alarm',
  security: true,
  in: { devices: devids.map((devid) => ({ devid, cond: 0, states: {} })) },
});
/** What each alarm of the hub watches. */
const armedOnHub = () =>
  phone.cloud.home.config.rules
    .filter(({ security }) => security)
    .map((rule) => rule.in?.devices?.map(({ devid }) => devid));
const changesSent = () => phone.cloud.sentTo(API_TYPES.PUSH_CONFIG).length;
const alarmOf = (app: RunningApp, ...devids: string[]) => ({
  level: 'home' as const,
  devices: app.state().homeConfig.devices.filter(({ devid }) => devids.includes(String(devid))),
  user: { email: 'anna@example.com', phone: '' },
});

/** Time passes for as long as the veil lies over the screen. */
async function press(app: RunningApp, act: 'arm' | 'disarm', ...devids: string[]): Promise<void> {
  const pressed = act === 'arm' ? arm(app.store, alarmOf(app, ...devids)) : disarm(app.store, devids);
  await passTimeUntil(() => !app.screen.isLoading);
  await pressed;
}

test.each([
  ['others stay armed', [doorContact, motionSensor, smokeSensor], [[smokeSensor]]],
  ['no other is armed', [doorContact, motionSensor], []],
])('two people disarm two devices of one alarm at once, and %s', async (_, armed, left) => {
  const { store } = await openArmed(armed);
  expect(await disarm(store, [doorContact])).toBe(true);
  // The other phone hadn't heard of it yet.
  phone.cloud.home.edit('rules', [watching(...armed.filter((devid) => devid !== motionSensor))]);
  await until(() => !armedOnHub().flat().includes(doorContact));
  expect(armedOnHub()).toEqual(left);
});

test('with a hub that reports late, what was disarmed one by one stays so, and is armed again with the rest', async () => {
  const app = await openArmed([doorContact, motionSensor, smokeSensor]);
  phone.cloud.home.reportsAfterMs = 4000;
  for (const devid of [doorContact, motionSensor]) expect(await disarm(app.store, [devid])).toBe(true);
  expect(armedOnHub()).toEqual([[smokeSensor]]);
  // Neither has waited for a report.
  expect(app.state().homeConfig.rules.at(-1)?.in?.devices).toHaveLength(3);
  // The second press finds nothing left to arm.
  for (const _press of [1, 2]) await press(app, 'arm', doorContact, motionSensor, smokeSensor);
  await jest.advanceTimersByTimeAsync(12_000);
  expect(armedOnHub()).toEqual([[smokeSensor], [doorContact, motionSensor]]);
  expect(changesSent()).toBe(3);
});

test('what the home has refused, or has lost again, can be armed anew', async () => {
  const app = await openArmed([smokeSensor]);
  const { cloud } = phone;
  cloud.answer(API_TYPES.PUSH_CONFIG, refusal(500), 1);
  await arm(app.store, alarmOf(app, doorContact));
  await arm(app.store, alarmOf(app, doorContact));
  expect(armedOnHub()).toEqual([[smokeSensor], [doorContact]]);

  cloud.home.reports = false;
  await arm(app.store, alarmOf(app, motionSensor));
  cloud.home.config.rules.pop();
  // Its report is missed by now.
  const asked = cloud.sentTo(API_TYPES.GET_CONFIG_BY_HOME).length;
  await jest.advanceTimersByTimeAsync(8000);
  await until(() => cloud.sentTo(API_TYPES.GET_CONFIG_BY_HOME).length >= asked + 2);
  await cloud.settle();
  await arm(app.store, alarmOf(app, motionSensor));
  expect(armedOnHub()).toEqual([[smokeSensor], [doorContact], [motionSensor]]);
});

describe.each(['anna', 'ben'] as const)('the switches of %s act', (name) => {
  // Both may use them.
  const [one, other] = [lamp, dimmer];
  /** The request is taken for sent, and never arrives. */
  const loseRequest = () => phone.cloud.answer(API_TYPES.PUSH_CONFIG, ok(), 1);
  async function withoutReport(pressing: () => Promise<void>): Promise<void> {
    phone.cloud.home.reports = false;
    await pressing();
    phone.cloud.home.reports = true;
  }

  test.each<[string, armed: string[], steps: (app: RunningApp) => Promise<void>, end: string[][]]>([
    [
      'after the link was cut while the home was armed',
      [one],
      async (app) => {
        await withoutReport(() => press(app, 'arm', other));
        phone.cloud.dropLinks();
        await until(() => app.state().homeConfig.rules.at(-1)?.ruleid !== 'alarm');
        await press(app, 'disarm', one, other);
        await press(app, 'arm', one, other);
      },
      [[one, other]],
    ],
    [
      'after a request to arm was lost',
      [one],
      async (app) => {
        loseRequest();
        for (const _press of [1, 2]) await press(app, 'arm', other);
      },
      [[one], [other]],
    ],
    [
      'after a request to disarm was lost',
      [one, other],
      async (app) => {
        loseRequest();
        for (const _press of [1, 2]) await press(app, 'disarm', other);
      },
      [[one]],
    ],
    [
      'on an alarm with the number of one whose deletion was not reported',
      [one],
      async (app) => {
        await withoutReport(() => press(app, 'disarm', one));
        phone.cloud.home.edit('rules', [watching(one, other)]);
        await press(app, 'disarm', other);
      },
      [[one]],
    ],
    [
      'on a device that was disarmed behind a lost request, and that somebody has armed again',
      [one, other],
      async (app) => {
        loseRequest();
        await connection.addOrEditRule([{ ruleid: 'alarm', enable: 1 }]);
        await press(app, 'disarm', other);
        phone.cloud.home.edit('rules', [watching(one, other)]);
        await press(app, 'disarm', other);
      },
      [[one]],
    ],
    [
      'on an alarm that is not reported yet',
      [one],
      async (app) => {
        phone.cloud.home.reportsAfterMs = 4000;
        await press(app, 'arm', other);
        await press(app, 'disarm', one, other);
      },
      [],
    ],
    [
      'after a lost request when the lists cannot be read',
      [one],
      async (app) => {
        loseRequest();
        phone.cloud.answer(API_TYPES.GET_CONFIG_BY_HOME, refusal(500));
        for (const _press of [1, 2]) await press(app, 'arm', other);
      },
      [[one], [other]],
    ],
  ])('%s', async (_, armed, steps, end) => {
    const app = await openArmed(armed, phone.cloud[name]);
    const start = Date.now();
    await steps(app);
    expect(armedOnHub()).toEqual(end);
    // Not just because sent changes lapse after a minute.
    expect(Date.now() - start).toBeLessThan(50_000);
  });
});

test('a press that waits sends nothing once its home is left', async () => {
  const { cloud } = phone;
  const next = cloud.addHome(new FakeHome(96, 'Cottage'));
  const app = await openArmed([smokeSensor]);
  cloud.home.reports = false;
  await arm(app.store, alarmOf(app, doorContact));
  const presses = Promise.all([arm(app.store, alarmOf(app, motionSensor)), disarm(app.store, [smokeSensor])]);
  app.dispatch(selectHome(app.state().listHome.filter(({ id }) => id === next.id)[0]));
  expect(await presses).toEqual([undefined, false]);
  expect(changesSent()).toBe(1);
  expect(app.banners).toEqual([]);
});

test('a device that the home refuses to take out again is left armed', async () => {
  const { store } = await openArmed([doorContact, motionSensor, smokeSensor]);
  const { cloud } = phone;
  await disarm(store, [doorContact]);
  cloud.answer(API_TYPES.PUSH_CONFIG, refusal(500));
  cloud.home.edit('rules', [watching(doorContact, smokeSensor)]);
  await until(() => changesSent() === 2);
  for (const name of ['Den', 'Study', 'Office']) {
    await cloud.settle();
    cloud.home.edit('rooms', [{ name }]);
  }
  await cloud.settle();
  expect(changesSent()).toBe(2);
});

const alone = { ...watching(doorContact), name: 'Alarm-device-Door contact' };
test.each([
  ['the only device of its rule', [doorContact], watching(doorContact), true],
  ['one of several', [doorContact, motionSensor], watching(doorContact, motionSensor), true],
  ['one of several, after a lost report,', [doorContact, motionSensor], watching(doorContact, motionSensor)],
  ['one of several alone, after a lost report,', [doorContact, motionSensor], alone],
])(
  'who arms %s again at once keeps it armed, also when the hub uses the number of a rule again',
  async (_, armed, again, isReported = false) => {
    const { store } = await openArmed(armed);
    const { home } = phone.cloud;
    await disarm(store, [doorContact]);
    const isGone = () => !store.getState().homeConfig.rules.some(({ ruleid }) => ruleid === 'alarm');
    home.reports = isReported;
    if (armedOnHub().length > 0) home.remove('rules', ['alarm']);
    if (isReported) await until(isGone);
    home.reports = true;
    home.edit('rules', [again]);
    await jest.advanceTimersByTimeAsync(12_000);
    expect(armedOnHub()).toEqual([again.in.devices.map(({ devid }) => devid)]);
  },
);

test('a hub that carries out a change only after seconds is told the next one with the first in it', async () => {
  const { store } = await openArmed([doorContact, motionSensor, smokeSensor]);
  const { cloud } = phone;
  cloud.answer(API_TYPES.PUSH_CONFIG, ok(), 1);
  await disarm(store, [doorContact]);
  await jest.advanceTimersByTimeAsync(7000);
  await cloud.settle();
  await disarm(store, [motionSensor]);
  expect(armedOnHub()).toEqual([[smokeSensor]]);
});

test.each([
  ['an administrator ends an alarm that would be left with deleted devices', 'anna', []],
  ['a plain member leaves it to the others, whose devices he cannot see', 'ben', [['deleted']]],
] as const)('%s', async (_, name, left) => {
  const { store } = await openArmed([lamp, 'deleted'], phone.cloud[name]);
  expect(await disarm(store, [lamp])).toBe(true);
  expect(armedOnHub()).toEqual(left);
});
