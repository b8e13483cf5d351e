/*
 * Runs `arm` and `disarm` against a simulated cloud and hub, and checks which devices the alarm
 * rules on the hub watch afterwards. The cases cover late or missing reports, lost or refused
 * requests, and other users who change the same rule. `openArmed` comes first in each test: it
 * puts the rule on the hub, signs in and starts the fake clock. After that, tests have to move
 * time themselves where the code waits for it.
 */
import { passTimeUntil, startFakeClock, stopFakeClock } from '@tests/peers/clock';
import { FakeHome } from '@tests/peers/fakeHome';
import { createRefusal, ok } from '@tests/peers/peer';
import { type RunningApp, setUpPhoneWithCloud } from '@tests/peers/runningApp';
import { sampleDevice } from '@tests/peers/sampleHome';
import { waitUntil } from '@tests/peers/waitUntil';
import { connection } from '@/connection';
import { selectHome } from '@/store/actions/homeActions';
import { API_TYPES } from '@/store/protocol/endpoints';
import { arm, disarm } from './arming';

const phone = setUpPhoneWithCloud();
afterEach(stopFakeClock);
const { doorContact, motionSensor, smokeSensor, lamp, dimmer } = sampleDevice;

/** Signs in to a home with a rule that watches these devices. */
async function openArmed(devids: string[], account = phone.cloud.anna): Promise<RunningApp> {
  phone.cloud.home.edit('rules', [createRule(...devids)]);
  const app = await phone.signIn(account);
  await waitUntil(() => app.state().homeConfig.rules.some(({ ruleid }) => ruleid === 'alarm'));
  startFakeClock();
  return app;
}
/**
 * The id is the same for each rule built here, so a later `edit` replaces the rule on the hub,
 * just as another phone would by sending its own version.
 */
const createRule = (...devids: string[]) => ({
  ruleid: 'alarm',
  security: true,
  in: { devices: devids.map((devid) => ({ devid, cond: 0, states: {} })) },
});
/** Returns the devices that each alarm rule on the hub watches. */
const getArmedDevices = () =>
  phone.cloud.home.config.rules
    .filter(({ security }) => security)
    .map((rule) => rule.in?.devices?.map(({ devid }) => devid));
const countSentChanges = () => phone.cloud.sentTo(API_TYPES.PUSH_CONFIG).length;
const createAlarm = (app: RunningApp, ...devids: string[]) => ({
  level: 'home' as const,
  devices: app.state().homeConfig.devices.filter(({ devid }) => devids.includes(String(devid))),
  user: { email: 'anna@example.com', phone: '' },
});

/** Arms or disarms devices, and lets time pass while the loading overlay is shown. */
async function press(app: RunningApp, act: 'arm' | 'disarm', ...devids: string[]): Promise<void> {
  // Not awaited at once, because `send` may wait for a report from the hub, which needs the fake
  // clock to move.
  const pressed = act === 'arm' ? arm(app.store, createAlarm(app, ...devids)) : disarm(app.store, devids);
  await passTimeUntil(() => !app.screen.isLoading);
  await pressed;
}

test.each([
  ['the other devices stay armed', [doorContact, motionSensor, smokeSensor], [[smokeSensor]]],
  ['the alarm is deleted if it has no other devices', [doorContact, motionSensor], []],
])('when two people disarm two devices of one alarm at the same time, %s', async (_, armed, left) => {
  const { store } = await openArmed(armed);
  // In the first case the rule has three devices before this call, and the other phone then sends
  // two: the door contact and the smoke sensor. As 2 < 3 and the id and name are unchanged,
  // `keepDisarmed` treats the rule as reduced and removes the door contact again.
  expect(await disarm(store, [doorContact])).toBe(true);
  // The other phone still has the old rule, so the rule that it sends contains the door contact.
  phone.cloud.home.edit('rules', [createRule(...armed.filter((devid) => devid !== motionSensor))]);
  await waitUntil(() => !getArmedDevices().flat().includes(doorContact));
  expect(getArmedDevices()).toEqual(left);
});

test('devices disarmed one after the other stay disarmed if the hub reports late', async () => {
  const app = await openArmed([doorContact, motionSensor, smokeSensor]);
  phone.cloud.home.reportDelayMs = 4000;
  // No time passes here, so neither call may wait for a report. The second has to build on the
  // change sent by the first, or its rule would contain the door contact again.
  for (const devid of [doorContact, motionSensor]) expect(await disarm(app.store, [devid])).toBe(true);
  expect(getArmedDevices()).toEqual([[smokeSensor]]);
  // Both requests were sent before the first report: the app still has the old rule with three devices.
  expect(app.state().homeConfig.rules.at(-1)?.in?.devices).toHaveLength(3);
  // The second press sends nothing, because all devices are armed.
  for (const _press of [1, 2]) await press(app, 'arm', doorContact, motionSensor, smokeSensor);
  // Goes past the 10 seconds of `keepDisarmed`, whose last check must leave alone the devices that
  // were armed again on purpose.
  await jest.advanceTimersByTimeAsync(12_000);
  expect(getArmedDevices()).toEqual([[smokeSensor], [doorContact, motionSensor]]);
  expect(countSentChanges()).toBe(3);
});

test('a device can be armed after a first request was refused', async () => {
  const app = await openArmed([smokeSensor]);
  const { cloud } = phone;
  cloud.answer(API_TYPES.PUSH_CONFIG, createRefusal(500), 1);
  await arm(app.store, createAlarm(app, doorContact));
  await arm(app.store, createAlarm(app, doorContact));
  expect(getArmedDevices()).toEqual([[smokeSensor], [doorContact]]);

  cloud.home.isReporting = false;
  await arm(app.store, createAlarm(app, motionSensor));
  // Takes the new rule off the hub, as if it had never arrived, while the app still counts it as
  // sent.
  cloud.home.config.rules.pop();
  // After a few seconds the app notices that the report is missing, and requests the configuration again.
  const requestCount = cloud.sentTo(API_TYPES.GET_CONFIG_BY_HOME).length;
  await jest.advanceTimersByTimeAsync(8000);
  await waitUntil(() => cloud.sentTo(API_TYPES.GET_CONFIG_BY_HOME).length >= requestCount + 2);
  await cloud.settle();
  await arm(app.store, createAlarm(app, motionSensor));
  expect(getArmedDevices()).toEqual([[smokeSensor], [doorContact], [motionSensor]]);
});

describe.each(['anna', 'ben'] as const)('the user %s can arm and disarm devices', (name) => {
  // Anna and Ben may both use these two devices.
  const [one, other] = [lamp, dimmer];
  /** Makes the cloud accept the next request without applying it to the home. */
  const loseRequest = () => phone.cloud.answer(API_TYPES.PUSH_CONFIG, ok(), 1);
  async function withoutReport(pressSwitches: () => Promise<void>): Promise<void> {
    phone.cloud.home.isReporting = false;
    await pressSwitches();
    phone.cloud.home.isReporting = true;
  }

  test.each<[string, armed: string[], steps: (app: RunningApp) => Promise<void>, end: string[][]]>([
    [
      'after the connection was lost while a device was being armed',
      [one],
      async (app) => {
        await withoutReport(() => press(app, 'arm', other));
        phone.cloud.dropConnections();
        await waitUntil(() => app.state().homeConfig.rules.at(-1)?.ruleid !== 'alarm');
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
        // After the first press the app counts the device as armed. The second press therefore
        // plans no request at first, waits for the report, then plans again and sends the rule
        // that was lost.
        for (const _press of [1, 2]) await press(app, 'arm', other);
      },
      [[one], [other]],
    ],
    [
      'after a request to disarm was lost',
      [one, other],
      async (app) => {
        loseRequest();
        // `keepDisarmed` doesn't step in after the first press: the rule on the hub still has two
        // devices, which isn't fewer than before. The second press has to remove the device.
        for (const _press of [1, 2]) await press(app, 'disarm', other);
      },
      [[one]],
    ],
    [
      'after a new alarm received the id of a deleted alarm',
      [one],
      async (app) => {
        // Deletes the rule, since no device is left in it. This unreported deletion must not
        // affect the next rule with the same id, in which `one` is armed on purpose.
        await withoutReport(() => press(app, 'disarm', one));
        phone.cloud.home.edit('rules', [createRule(one, other)]);
        await press(app, 'disarm', other);
      },
      [[one]],
    ],
    [
      'after another user has armed a device again',
      [one, other],
      async (app) => {
        loseRequest();
        // Uses up the lost answer, so the disarm request after it gets through while a change to
        // the same rule is still unreported.
        await connection.addOrEditRule([{ ruleid: 'alarm', enable: 1 }]);
        await press(app, 'disarm', other);
        phone.cloud.home.edit('rules', [createRule(one, other)]);
        await press(app, 'disarm', other);
      },
      [[one]],
    ],
    [
      'before the hub has reported a new alarm',
      [one],
      async (app) => {
        phone.cloud.home.reportDelayMs = 4000;
        await press(app, 'arm', other);
        // The id of the new rule is uncertain until the hub reports it, so `send` waits for the
        // delayed report before it deletes both rules.
        await press(app, 'disarm', one, other);
      },
      [],
    ],
    [
      'if the data of the home cannot be loaded after a lost request',
      [one],
      async (app) => {
        loseRequest();
        phone.cloud.answer(API_TYPES.GET_CONFIG_BY_HOME, createRefusal(500));
        for (const _press of [1, 2]) await press(app, 'arm', other);
      },
      [[one], [other]],
    ],
  ])('%s', async (_, armed, steps, end) => {
    const app = await openArmed(armed, phone.cloud[name]);
    // Reads the fake clock, so the limit below applies to simulated time.
    const start = Date.now();
    await steps(app);
    expect(getArmedDevices()).toEqual(end);
    // The app forgets unreported changes after a minute. A slower case wouldn't test how the app handles them.
    expect(Date.now() - start).toBeLessThan(50_000);
  });
});

test('switching to another home cancels arming requests that have not been sent yet', async () => {
  const { cloud } = phone;
  const next = cloud.addHome(new FakeHome(96, 'Cottage'));
  const app = await openArmed([smokeSensor]);
  cloud.home.isReporting = false;
  // The hub never reports this new rule, so the rule ids stay uncertain and the next two calls
  // wait instead of sending.
  await arm(app.store, createAlarm(app, doorContact));
  const presses = Promise.all([
    arm(app.store, createAlarm(app, motionSensor)),
    disarm(app.store, [smokeSensor]),
  ]);
  app.dispatch(selectHome(app.state().listHome.filter(({ id }) => id === next.id)[0]));
  // Both calls find another home id after their wait and give up. Their result has `isErrorShown`
  // set, which is why no banner appears.
  expect(await presses).toEqual([false, false]);
  expect(countSentChanges()).toBe(1);
  expect(app.banners).toEqual([]);
});

test('the app does not repeat an automatic disarm request that was refused', async () => {
  const { store } = await openArmed([doorContact, motionSensor, smokeSensor]);
  const { cloud } = phone;
  await disarm(store, [doorContact]);
  cloud.answer(API_TYPES.PUSH_CONFIG, createRefusal(500));
  cloud.home.edit('rules', [createRule(doorContact, smokeSensor)]);
  await waitUntil(() => countSentChanges() === 2);
  // Each room change updates the store and so runs the check in `keepDisarmed` again. The refusal
  // has emptied its list of watched rules, so it finds nothing to send.
  for (const name of ['Den', 'Study', 'Office']) {
    await cloud.settle();
    cloud.home.edit('rooms', [{ name }]);
  }
  await cloud.settle();
  expect(countSentChanges()).toBe(2);
});

/**
 * One device is fewer than the two before, so by its size this rule would look like a reduced one.
 * Only the different name marks it as a new alarm.
 */
const ruleWithOneDevice = { ...createRule(doorContact), name: 'Alarm-device-Door contact' };
test.each([
  ['by itself', [doorContact], createRule(doorContact), true],
  ['together with another device', [doorContact, motionSensor], createRule(doorContact, motionSensor), true],
  [
    'together with another device after a lost report',
    [doorContact, motionSensor],
    createRule(doorContact, motionSensor),
  ],
  ['by itself after a lost report', [doorContact, motionSensor], ruleWithOneDevice],
])(
  'a disarmed device that another user has armed again %s stays armed',
  async (_, armed, again, isReported = false) => {
    const { store } = await openArmed(armed);
    const { home } = phone.cloud;
    await disarm(store, [doorContact]);
    const isGone = () => !store.getState().homeConfig.rules.some(({ ruleid }) => ruleid === 'alarm');
    home.isReporting = isReported;
    if (getArmedDevices().length > 0) home.remove('rules', ['alarm']);
    // Once the app has seen that the rule is missing, `keepDisarmed` stops watching its id.
    // Without a report, only the name or the number of devices can show that the rule is new.
    if (isReported) await waitUntil(isGone);
    home.isReporting = true;
    home.edit('rules', [again]);
    await jest.advanceTimersByTimeAsync(12_000);
    expect(getArmedDevices()).toEqual([again.in.devices.map(({ devid }) => devid)]);
  },
);

test('disarming a second device also disarms the first one if its request was lost', async () => {
  const { store } = await openArmed([doorContact, motionSensor, smokeSensor]);
  const { cloud } = phone;
  cloud.answer(API_TYPES.PUSH_CONFIG, ok(), 1);
  await disarm(store, [doorContact]);
  // The hub still has all three devices at this point, and the 10 seconds of the first
  // `keepDisarmed` haven't ended yet.
  await jest.advanceTimersByTimeAsync(7000);
  await cloud.settle();
  await disarm(store, [motionSensor]);
  expect(getArmedDevices()).toEqual([[smokeSensor]]);
});

test.each([
  ['an alarm is deleted when an administrator disarms its last existing device', 'anna', []],
  ['an alarm is kept if it contains devices that the member cannot see', 'ben', [['deleted']]],
] as const)('%s', async (_, name, left) => {
  // No device record has the id `deleted`. An administrator's app takes it as gone and deletes the
  // rule, while a member's app assumes that the device exists and keeps it.
  const { store } = await openArmed([lamp, 'deleted'], phone.cloud[name]);
  expect(await disarm(store, [lamp])).toBe(true);
  expect(getArmedDevices()).toEqual(left);
});
