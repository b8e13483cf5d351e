/*
 * Runs the app against a simulated cloud to check that a disarmed device stays disarmed when
 * another phone overwrites the rule.
 */
import { holdClock, releaseClock } from '../../../tests/peers/clock';
import { phoneWithCloud } from '../../../tests/peers/runningApp';
import { sampleDevice } from '../../../tests/peers/sampleHome';
import { until } from '../../../tests/peers/until';
import { disarm } from './sendAlarmRules';

const phone = phoneWithCloud();
afterEach(releaseClock);
const { doorContact, motionSensor, smokeSensor } = sampleDevice;
const watching = (...devids: string[]) => ({
  ruleid: 'alarm',
  security: true,
  in: { devices: devids.map((devid) => ({ devid, cond: 0, states: {} })) },
});

// In the first case the other phone's version still holds the door contact and the smoke sensor,
// so the smoke sensor remains. In the second it holds the door contact alone, so removing that
// deletes the rule and the result is undefined.
test.each([
  ['others stay armed', [doorContact, motionSensor, smokeSensor], [smokeSensor]],
  ['no other is armed', [doorContact, motionSensor], undefined],
])('two people disarm two devices of one alarm at once, and %s', async (_, armed, left) => {
  const app = await phone.signIn();
  const { home } = phone.cloud;
  home.edit('rules', [watching(...armed)]);
  await until(() => app.state().homeConfig.rules.some(({ ruleid }) => ruleid === 'alarm'));
  holdClock();
  expect(await disarm(app.store, [doorContact])).toBe(true);
  // The other phone hadn't heard of it yet.
  home.edit('rules', [watching(...armed.filter((devid) => devid !== motionSensor))]);
  // A function, so that each poll looks the rule up again.
  const alarm = () => home.config.rules.find(({ ruleid }) => ruleid === 'alarm');
  // Also satisfied once the rule itself is gone.
  await until(() => !alarm()?.in?.devices?.some(({ devid }) => devid === doorContact));
  expect(alarm()?.in?.devices?.map(({ devid }) => devid)).toEqual(left);
});
