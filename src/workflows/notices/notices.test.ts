import { startFakeClock, stopFakeClock } from '@tests/peers/clock';
import { createRefusal } from '@tests/peers/peer';
import { setUpPhoneWithCloud } from '@tests/peers/runningApp';
import { waitUntil } from '@tests/peers/waitUntil';
import { global } from '@/handles/global';
import { updates } from '@/platform/updates';
import {
  changeStatusDevicesJoin,
  type NotifyEntry,
  receivedNotificationAct,
} from '@/store/actions/statusActions';

const phone = setUpPhoneWithCloud();
afterEach(stopFakeClock);

test('a refused request shows an error banner', async () => {
  const app = await phone.signIn();
  phone.cloud.answer('/home-config/push-config-to-thing', createRefusal(500, 'Hub is busy'));
  app.dispatch({ type: 'JOIN_DEVICES', payload: { action: 1, machc: '02:01', brigde_key: 'zwave' } });
  expect(app.screen.isLoading).toBe(true);
  await waitUntil(() => app.banners.length);
  expect(app.screen.isLoading).toBe(false);
  const [{ payload }] = phone.cloud.sentTo('/home-config/push-config-to-thing');
  expect(payload.objects[0].data).toEqual([{ brigde_key: 'zwave', action: 1, machc: '02:01' }]);
  expect(app.banners).toEqual([{ title: 'Hub is busy', type: 'error', autoHide: true }]);
});

test.each<[NotifyEntry, [type: string, title: string] | undefined]>([
  [{ ruleid: '1', status: '1' }, ['success', 'Scene Evening has run']],
  [{ ruleid: 1, status: 0 }, ['warning', 'Scene Evening failed']],
  [{ ruleid: 2, status: 1 }, ['warning', 'Security rule Alarm has been triggered']],
  [{ ruleid: 4, status: 1 }, ['warning', 'Alarm: River-House']],
  [{ ruleid: 3, status: 0, errorMessage: 'Late' }, undefined],
  [{ ruleid: 9, status: 0, errorMessage: 'Lamp is gone' }, ['warning', 'Lamp is gone']],
  [{ ruleid: 9, status: 1, errorMessage: 'Lamp is gone' }, undefined],
  [{ errorCode: 999, type: 'warning' }, ['error', 'Home is Offline']],
  [{ errorCode: 12345, errorMessage: 'Odd', type: 'warning' }, ['error', 'Odd']],
  [{ errorCode: 12345 }, undefined],
  [{ errorCode: 'constructor' as never, errorMessage: 'Odd' }, ['error', 'Odd']],
  [{ content: 'Door open', type: 'warning' }, ['warning', 'Door open']],
  [{ content: 'Door closed', type: 'notify' }, ['success', 'Door closed']],
])('the notice %j is shown as the banner %j', async (entry, banner) => {
  const app = await phone.start();
  const rules = [
    { ruleid: 1, type: 1, name: 'Evening' },
    { ruleid: '2', type: 2, name: 'Alarm' },
    { ruleid: 3, type: 0, name: 'Watering' },
    { ruleid: 4, type: 2, name: 'Alarm-home-River-House', security: true },
  ];
  app.dispatch({ type: 'config-rules', cmd: 'response', payload: rules });
  app.dispatch(receivedNotificationAct([entry]));
  expect(app.banners.map(({ type, title }) => [type, title])).toEqual(banner ? [banner] : []);
});

test.each([
  ['ten seconds later', undefined],
  ['at once when the user presses the button', 'Restart now'],
])('after a change of the user’s rights the app restarts %s', async (_when, button) => {
  const app = await phone.signIn();
  const restart = jest.spyOn(updates, 'restart').mockClear();
  startFakeClock();
  app.dispatch({ type: 'user-change-permission' });
  expect(app.state().config.homes).toEqual([]);
  if (button) app.press(button);
  jest.advanceTimersByTime(button ? 300 : 9500);
  expect(restart).toHaveBeenCalledTimes(button ? 1 : 0);
  jest.advanceTimersByTime(10_000);
  expect(restart).toHaveBeenCalledTimes(1);
  expect(app.screen.dialog).toBeUndefined();
});

test.each([
  [undefined, /administrator has changed/],
  [{ hasEnded: true } as const, /access to this home has ended/],
])(
  'after a change of rights with the payload %j, the dialog gives the reason for the restart',
  async (payload, reason) => {
    const app = await phone.signIn();
    startFakeClock();
    app.dispatch({ type: 'user-change-permission', payload });
    expect(app.screen.dialog?.message).toMatch(reason);
  },
);

test('asks for the security code of a Z-Wave device that joins securely', async () => {
  const app = await phone.start();
  const asked: string[] = [];
  global.zwaveSecurityJoin = {
    selectLevelSecurity: () => void asked.push('classes'),
    inputSecurityCode: () => void asked.push('code'),
  };
  const value = { securitySupport: ['S2'], dskKey: '-1-2-3-4-5-6-7' };
  const joining = [{ bridgeKey: 'zigbee', value }, { bridgeKey: 'zwave' }, { bridgeKey: 'zwave', value }];
  for (const report of joining) app.dispatch(changeStatusDevicesJoin([report]));
  expect(asked).toEqual(['classes']);
  await waitUntil(() => asked.length > 1);
  expect(asked).toEqual(['classes', 'code']);
});
