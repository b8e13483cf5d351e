import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { connection } from '@/connection';
import { type AlertOptions, overlays } from '@/handles/overlays';
import { changeStatusConnection } from '@/store/actions/statusActions';
import { configureStore } from '@/store/configureStore';
import { getStore } from '@/store/storeHandle';
import { ListDeviceSecurity } from './ListDeviceSecurity';
import { ListProtectedDevices } from './ListProtectedDevices';

jest.mock('@/platform/phone/push', () => require('@tests/mocks/push'));

const save = jest.spyOn(connection, 'addOrEditRule').mockResolvedValue({ success: true, statusCode: 200 });
const remove = jest.spyOn(connection, 'deleteRules').mockResolvedValue({ success: true, statusCode: 200 });
const prompts: AlertOptions[] = [];

const token = ['{}', JSON.stringify({ user_info: { id: 7 } }), ''].map((part) => btoa(part)).join('.');
const sensor = (devid: string) => ({
  devid,
  name: devid,
  type: 'SENSOR',
  traits: [{ name: 'PirAlarm', is_main: true }],
});
const alarm = (devid: string, fields: object = {}) => ({
  ruleid: devid,
  name: devid,
  type: 2,
  security: true,
  in: { devices: [{ devid, cond: 0, states: {} }] },
  ...fields,
});

beforeEach(() => void remove.mockClear());

function open(lists: Record<string, object[]>, screenToOpen = <ListDeviceSecurity />) {
  prompts.length = 0;
  overlays.LearnIr = { alert: (options) => void prompts.push(options), close: (then) => then?.() };
  const store = configureStore(function* () {});
  store.dispatch({ type: 'SET_TOKEN', payload: token });
  const syncList = (type: string, payload: object[]) =>
    act(() => void store.dispatch({ type: `config-${type}`, cmd: 'sync', payload }));
  for (const [type, list] of Object.entries(lists)) syncList(type, list);
  render(screenToOpen, withStore(store));
  return syncList;
}
const getSwitch = (name: string) => screen.getByRole('switch', { name });
const press = (name: string) => act(async () => void fireEvent.press(getSwitch(name)));

test('a device whose alarm rule is disabled is shown as disarmed', async () => {
  open({
    devices: [sensor('Hall'), sensor('Yard'), sensor('Attic')],
    rules: [
      alarm('Hall', { enable: 1 }),
      alarm('Yard', { enable: 0 }),
      alarm('Attic', { out: { notify: { notify_disabled: 1 } } }),
    ],
    users: [{ userid: 7, email: 'anna@example.com', admin: 1, pin: '4711' }],
  });
  expect(getSwitch('All devices are armed')).not.toBeChecked();
  screen.getByText('Some devices are armed');
  expect(getSwitch('Hall')).toBeChecked();
  expect(getSwitch('Yard')).not.toBeChecked();
  expect(getSwitch('Attic')).not.toBeChecked();

  await press('Yard');
  expect(save.mock.calls[0][0]).toMatchObject([
    { in: { devices: [{ devid: 'Yard' }] }, out: { notify: { push: ['anna@example.com'] } } },
  ]);
  expect(remove).toHaveBeenCalledWith(['Yard']);
});

test('an alarm notifies only the member who has armed the devices', async () => {
  open({
    devices: [sensor('Hall')],
    users: [
      { userid: 7, email: 'ben@example.com', enable: 1, devices: ['Hall'] },
      { userid: 8, email: 'anna@example.com', admin: 1, enable: 1, pin: '4711' },
    ],
  });
  await press('Hall');
  expect(save).toHaveBeenLastCalledWith(
    [
      expect.objectContaining({
        out: expect.objectContaining({
          notify: expect.objectContaining({ push: ['ben@example.com'] }),
        }),
      }),
    ],
    expect.anything(),
  );
});

test('all devices are marked as offline while the hub is offline, but not without a connection to the cloud', () => {
  const hub = { mac: 'A', is_master: 1 };
  const syncList = open({ devices: [sensor('Hall'), sensor('Yard')], hcs: [{ ...hub, is_connect: 0 }] });
  expect(screen.getAllByText('Offline')).toHaveLength(2);
  act(() => void getStore()?.dispatch(changeStatusConnection([{ socket_server: false }])));
  syncList('hcs', [{ ...hub, is_connect: 1 }]);
  expect(screen.queryByText('Offline')).toBeNull();
});

test('a device stays protected if its alarm cannot be deleted', async () => {
  const change = jest.spyOn(connection, 'updateInfoDevices').mockResolvedValue({ success: true });
  open(
    {
      devices: [{ ...sensor('Hall'), protected: 1 }],
      rules: [alarm('Hall')],
      users: [{ userid: 7, admin: 1 }],
    },
    <ListProtectedDevices />,
  );
  const requestDeletion = () => act(async () => void fireEvent.press(screen.getByText('Delete')));
  remove.mockResolvedValueOnce({ success: false, statusCode: 500 });
  await requestDeletion();
  expect(change).not.toHaveBeenCalled();
  await requestDeletion();
  expect(change).toHaveBeenCalledWith([{ devid: 'Hall', protected: -1 }]);
});

test('a device cannot be disarmed before the app has loaded the PIN of the home', async () => {
  const questions: AlertOptions[] = [];
  overlays.customAlert = { alert: (options) => void questions.push(options), close() {} };
  const syncList = open({ devices: [sensor('Hall')], rules: [alarm('Hall')] });
  await press('Hall');
  expect(questions).toEqual([]);
  const prompt = prompts[0].renderContent?.() as React.ReactElement<{ onConfirmPinCodeSuccess: () => void }>;

  syncList('users', [{ userid: 7, admin: 1 }]);
  prompt.props.onConfirmPinCodeSuccess();
  expect(questions[0].message).toMatch('This home has no PIN yet');
  expect(remove).not.toHaveBeenCalled();
});

test('every member can arm a device even if the home has no PIN', async () => {
  save.mockClear();
  open({ devices: [sensor('Hall')], users: [{ userid: 7 }, { userid: 1, admin: 1 }] });
  await press('Hall');
  expect(save).toHaveBeenCalledTimes(1);
});

test('devices in the demo home can be armed and disarmed without a PIN', async () => {
  const isDemo = jest.spyOn(connection, 'isBotMode').mockReturnValue(true);
  open({ devices: [sensor('Hall'), sensor('Yard')], rules: [alarm('Hall')], users: [{ id: 'demo' }] });
  await press('Hall');
  expect(remove).toHaveBeenCalledWith(['Hall']);
  save.mockClear();
  await press('Yard');
  expect(save).toHaveBeenCalled();
  isDemo.mockRestore();
});
