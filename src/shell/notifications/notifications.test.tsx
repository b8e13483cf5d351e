import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import type { ReactElement } from 'react';
import { connection } from '@/connection';
import { setRouter, type WindowRouter } from '@/handles/navigation';
import { overlays } from '@/handles/overlays';
import * as links from '@/platform/phone/links';
import type { AppStore } from '@/store/storeHandle';
import { publishStore } from '@/store/storeHandle';
import type { RuleRecord } from '@/store/types';
import { dashboardStrings } from '@/strings';
import { createNotificationHandler } from './notificationHandler';
import { SecurityAlarmNotify } from './SecurityAlarmNotify';

const rule: RuleRecord = {
  ruleid: 9,
  name: 'Intruder',
  type: 2,
  in: { devices: [{ devid: 'door' }, { devid: 'hidden' }] },
};
const home = {
  rules: [rule],
  cameras: [] as object[],
  devices: [
    { devid: 'door', name: 'Front door', roomid: 1 },
    { devid: 'nameless', name: '', roomid: 2 },
    { devid: 'lost', name: 'Lost', roomid: 7 },
    { devid: 12, name: 'Window', roomid: '1' },
  ],
  rooms: [
    { roomid: 1, floorid: 1, name: 'Foyer' },
    { roomid: 2, floorid: 5, name: 'Attic' },
  ],
  floors: [{ floorid: 1, name: '1st Floor' }],
};
const hub = { mac: 'A', is_master: 1, hc_version: 2 };
const state = {
  homeConfig: home,
  listHome: [{ id: 1, hcs: [hub] }, { id: 2 }],
  config: { current_home_id: 1 },
  authen: { loginSuccess: true },
};
const store = { getState: () => state, subscribe: () => () => {}, dispatch() {} } as unknown as AppStore;
const camera = { camid: 4, device: { devid: 'lens' } };
const alarm = { source: 'hc', type: 'security', ruleid: '9', devid: 'door' };

const calls: string[] = [];
let front = 'dashboard';
let handler: ReturnType<typeof createNotificationHandler>;

beforeEach(() => {
  jest.useFakeTimers();
  calls.length = 0;
  front = 'dashboard';
  home.cameras = [];
  publishStore(store);
  jest.spyOn(links, 'openLink').mockImplementation(async (url) => void calls.push(url));
  setRouter({
    open: (key) => void calls.push(key),
    currentKey: () => front,
  } as Partial<WindowRouter> as WindowRouter);
  overlays.alarm = { alert: () => void calls.push('alarm'), close: () => void calls.push('closed') };
  handler = createNotificationHandler();
});
afterEach(() => handler.stop());

test.each([
  // received while the app runs
  ['received', alarm, 0, ['alarm']],
  ['received', { ...alarm, devid: 'hidden' }, 0, ['alarm']],
  ['received', { ...alarm, devid: 'in another home' }, 0, ['alarm']],
  ['received', { ...alarm, ruleid: 1 }, 9000, []],
  ['received', { source: 'hc', devid: ['lens'] }, 9000, []],
  ['received', undefined, 9000, []],
  // opened by a tap
  ['opened', undefined, 0, ['notifi']],
  ['opened', { ...alarm, source: undefined }, 0, ['notifi']],
  ['opened', alarm, 999, []],
  ['opened', alarm, 1000, ['alarm']],
  ['opened', { ...alarm, ruleid: 1 }, 1000, ['notifi']],
  ['opened', { ...alarm, devid: 'in another home' }, 1000, ['notifi']],
  ['opened', { source: 'hc', devid: [] }, 0, ['notifi']],
  ['opened', { source: 'hc', devid: ['lens'] }, 3499, []],
  ['opened', { source: 'hc', devid: ['lens'] }, 3500, ['notifi']],
] as const)(
  'notification %s with the data %j: after %s ms, the app has opened %j',
  (event, data, ms, expected) => {
    handler[event](data);
    jest.advanceTimersByTime(ms);
    expect(calls).toEqual(expected);
  },
);

test('a tapped notification opens its camera after the cameras have loaded', () => {
  handler.opened({ source: 'hc', devid: ['lens'] });
  jest.advanceTimersByTime(1800);
  home.cameras = [camera];
  jest.advanceTimersByTime(200);
  handler.opened({ source: 'hc', devid: ['door'] });
  jest.advanceTimersByTime(500);
  expect(calls).toEqual(['tavin://tabbar/tab_5/playCamera?camera=4', 'notifi']);
});

test('a notification tapped during app start opens after the app has started', () => {
  front = 'loadingInitial';
  const alertHandle = overlays.alarm;
  overlays.alarm = undefined;
  handler.opened(undefined);
  handler.received(alarm);
  jest.advanceTimersByTime(2000);
  expect(calls).toEqual([]);
  front = 'dashboard';
  overlays.alarm = alertHandle;
  jest.advanceTimersByTime(500);
  expect(calls.sort()).toEqual(['alarm', 'notifi']);
});

const draw = (alarmView: ReactElement) => render(alarmView, withStore(store));

test.each<[string | string[], string[]]>([
  ['door', ['Front door', 'Foyer - 1st Floor']],
  ['12', ['Window', 'Foyer - 1st Floor']],
  [
    ['12', 'door'],
    ['Window', 'Foyer - 1st Floor'],
  ],
  ['nameless', ['nameless', 'Warning']],
  ['lost', ['Lost', 'Unknown room']],
  ['hidden', ['Intruder', 'Unknown room']],
])('the alarm dialog for device %s shows %j', (devid, texts) => {
  draw(<SecurityAlarmNotify rule={rule} devid={devid} />);
  for (const text of [...texts, 'Alarm']) screen.getByText(text);
});

test("an alarm of another home can't turn off the notifications of this home's rule with the same id", () => {
  draw(<SecurityAlarmNotify rule={rule} devid="in another home" />);
  expect(screen.queryByText(rule.name)).toBeNull();
  expect(screen.queryByText(dashboardStrings.pressAndHoldToDeactive)).toBeNull();
});

test('the button of an alarm names the place that it disarms', () => {
  draw(<SecurityAlarmNotify rule={{ ...rule, name: 'Alarm-home-River House', security: true }} />);
  screen.getByRole('button', { name: 'Press and hold to disarm River House' });
});

test.each([
  ['turns off its notification at once', 2, 1],
  ["disables the whole rule on a V1 hub, which can't turn off the notification alone", 1, 0],
])('holding the button of an armed place %s', async (_, hc_version, enable) => {
  const send = jest.spyOn(connection, 'addOrEditRule').mockReset().mockResolvedValue({ success: true });
  hub.hc_version = hc_version;
  const armed = { ...rule, name: 'Alarm-home-River House', security: true, enable: 1 } as const;
  draw(<SecurityAlarmNotify rule={armed} />);
  const band = screen.getByRole('button', { name: /^Press and hold/ });
  await act(async () => void fireEvent(band, 'longPress'));
  expect(calls).toEqual(['closed']);
  expect(send).toHaveBeenCalledWith([{ ...armed, enable, out: { notify: { notify_disabled: 1 } } }], armed);
});

test('an alarm without a device is shown as an SOS', async () => {
  const send = jest.spyOn(connection, 'addOrEditRule').mockResolvedValue({ success: true });
  const sos = { ...rule, in: undefined };
  draw(<SecurityAlarmNotify rule={sos} />);
  screen.getByText('SOS active');
  screen.getByText('Warning');
  const band = screen.getByRole('button', { name: dashboardStrings.pressAndHoldToDeactive });
  fireEvent.press(band);
  expect(calls).toEqual([]);
  await act(async () => void fireEvent(band, 'longPress'));
  expect(calls).toEqual(['closed']);
  expect(send).toHaveBeenCalledWith([{ ...sos, out: { notify: { notify_disabled: 1 } } }], sos);
  expect(sos.out).toBeUndefined();
});
