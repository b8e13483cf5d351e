import { API_TYPES } from '@/store/protocol/endpoints';
import { holdClock, releaseClock } from '../../../tests/peers/clock';
import { ok, refusal } from '../../../tests/peers/peer';
import { phoneWithCloud, type RunningApp } from '../../../tests/peers/runningApp';
import { sampleDevice } from '../../../tests/peers/sampleHome';
import { until } from '../../../tests/peers/until';
import { arm, disarm } from './arming';

const phone = phoneWithCloud();
afterEach(releaseClock);
const { doorContact, motionSensor, smokeSensor, lamp } = sampleDevice;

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
  // The second press finds nothing left to arm.
  for (const _press of [1, 2]) await arm(app.store, alarmOf(app, doorContact, motionSensor, smokeSensor));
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
