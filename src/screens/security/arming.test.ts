import { passTimeUntil, startFakeClock, stopFakeClock } from '@tests/peers/clock';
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
afterEach(stopFakeClock);
const { doorContact, motionSensor, smokeSensor, lamp, dimmer } = sampleDevice;

/** Signs in to a home with a rule that watches these devices. */
async function openArmed(devids: string[], account = phone.cloud.anna): Promise<RunningApp> {
  phone.cloud.home.edit('rules', [watching(...devids)]);
  const app = await phone.signIn(account);
  await until(() => app.state().homeConfig.rules.some(({ ruleid }) => ruleid === 'alarm'));
  startFakeClock();
  return app;
}
const watching = (...devids: string[]) => ({
  ruleid: 'alarm',
  security: true,
  in: { devices: devids.map((devid) => ({ devid, cond: 0, states: {} })) },
});
/** Returns the devices that each alarm rule on the hub watches. */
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

/** Arms or disarms devices, and lets time pass while the loading overlay is shown. */
async function press(app: RunningApp, act: 'arm' | 'disarm', ...devids: string[]): Promise<void> {
  const pressed = act === 'arm' ? arm(app.store, alarmOf(app, ...devids)) : disarm(app.store, devids);
  await passTimeUntil(() => !app.screen.isLoading);
  await pressed;
}

test.each([
  ['the other devices stay armed', [doorContact, motionSensor, smokeSensor], [[smokeSensor]]],
  ['no alarm is left if these were the only ones', [doorContact, motionSensor], []],
])('when two people disarm two devices of one alarm at the same time, %s', async (_, armed, left) => {
  const { store } = await openArmed(armed);
  expect(await disarm(store, [doorContact])).toBe(true);
  // The other phone doesn't know of this yet, so the rule that it sends still contains the door contact.
  phone.cloud.home.edit('rules', [watching(...armed.filter((devid) => devid !== motionSensor))]);
  await until(() => !armedOnHub().flat().includes(doorContact));
  expect(armedOnHub()).toEqual(left);
});

test('devices disarmed one by one stay so if the hub reports late, and are armed again with the rest', async () => {
  const app = await openArmed([doorContact, motionSensor, smokeSensor]);
  phone.cloud.home.reportsAfterMs = 4000;
  for (const devid of [doorContact, motionSensor]) expect(await disarm(app.store, [devid])).toBe(true);
  expect(armedOnHub()).toEqual([[smokeSensor]]);
  // Neither request has waited for a report.
  expect(app.state().homeConfig.rules.at(-1)?.in?.devices).toHaveLength(3);
  // The second press finds nothing left to arm.
  for (const _press of [1, 2]) await press(app, 'arm', doorContact, motionSensor, smokeSensor);
  await jest.advanceTimersByTimeAsync(12_000);
  expect(armedOnHub()).toEqual([[smokeSensor], [doorContact, motionSensor]]);
  expect(changesSent()).toBe(3);
});

test('a device can be armed again after the home has refused the request, or has lost the rule', async () => {
  const app = await openArmed([smokeSensor]);
  const { cloud } = phone;
  cloud.answer(API_TYPES.PUSH_CONFIG, refusal(500), 1);
  await arm(app.store, alarmOf(app, doorContact));
  await arm(app.store, alarmOf(app, doorContact));
  expect(armedOnHub()).toEqual([[smokeSensor], [doorContact]]);

  cloud.home.reports = false;
  await arm(app.store, alarmOf(app, motionSensor));
  cloud.home.config.rules.pop();
  // By now the app notices that the report is missing, and reads the configuration again.
  const asked = cloud.sentTo(API_TYPES.GET_CONFIG_BY_HOME).length;
  await jest.advanceTimersByTimeAsync(8000);
  await until(() => cloud.sentTo(API_TYPES.GET_CONFIG_BY_HOME).length >= asked + 2);
  await cloud.settle();
  await arm(app.store, alarmOf(app, motionSensor));
  expect(armedOnHub()).toEqual([[smokeSensor], [doorContact], [motionSensor]]);
});

describe.each(['anna', 'ben'] as const)('the arming switches of %s work', (name) => {
  // Both members may use these devices.
  const [one, other] = [lamp, dimmer];
  /** The next request is accepted, but never arrives. */
  const loseRequest = () => phone.cloud.answer(API_TYPES.PUSH_CONFIG, ok(), 1);
  async function withoutReport(pressing: () => Promise<void>): Promise<void> {
    phone.cloud.home.reports = false;
    await pressing();
    phone.cloud.home.reports = true;
  }

  test.each<[string, armed: string[], steps: (app: RunningApp) => Promise<void>, end: string[][]]>([
    [
      'after the connection was lost while a device was being armed',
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
      'on an alarm that reuses the id of one whose deletion was not reported',
      [one],
      async (app) => {
        await withoutReport(() => press(app, 'disarm', one));
        phone.cloud.home.edit('rules', [watching(one, other)]);
        await press(app, 'disarm', other);
      },
      [[one]],
    ],
    [
      'on a device that was disarmed after a lost request and then armed again by somebody else',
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
      'on an alarm that has not been reported yet',
      [one],
      async (app) => {
        phone.cloud.home.reportsAfterMs = 4000;
        await press(app, 'arm', other);
        await press(app, 'disarm', one, other);
      },
      [],
    ],
    [
      "after a lost request if the home's lists cannot be fetched",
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
    // Otherwise the case would also pass because sent changes expire after a minute.
    expect(Date.now() - start).toBeLessThan(50_000);
  });
});

test('a waiting press sends nothing once the user has left the home', async () => {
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

test('a device stays armed if the home refuses to remove it again', async () => {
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
  ['the only device of an alarm is armed again at once', [doorContact], watching(doorContact), true],
  [
    'one of several devices is armed again at once',
    [doorContact, motionSensor],
    watching(doorContact, motionSensor),
    true,
  ],
  [
    'one of several devices is armed again after a lost report',
    [doorContact, motionSensor],
    watching(doorContact, motionSensor),
  ],
  ['only one of several devices is armed again after a lost report', [doorContact, motionSensor], alone],
])(
  'a device stays armed when %s, even if the hub reuses the id of a rule',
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

test('a change also contains the previous one, which the hub may not have applied yet', async () => {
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
  ['an administrator who disarms the last existing device deletes the alarm', 'anna', []],
  ['a plain member keeps an alarm that still has devices which they cannot see', 'ben', [['deleted']]],
] as const)('%s', async (_, name, left) => {
  const { store } = await openArmed([lamp, 'deleted'], phone.cloud[name]);
  expect(await disarm(store, [lamp])).toBe(true);
  expect(armedOnHub()).toEqual(left);
});
