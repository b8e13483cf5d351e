import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { connection } from '@/connection';
import { setRouter, type WindowRouter } from '@/handles/navigation';
import { type AlertOptions, overlays } from '@/handles/overlays';
import { selectHome } from '@/store/actions/homeActions';
import { configureStore } from '@/store/configureStore';
import { commonStrings, securityStrings } from '@/strings';
import { ListProtectedDevices } from './ListProtectedDevices';

const protect = jest.spyOn(connection, 'updateInfoDevices').mockResolvedValue({ success: true });
const isDemo = jest.spyOn(connection, 'isBotMode');
const opened: string[] = [];
const dialogs: AlertOptions[] = [];
const prompts: AlertOptions[] = [];

async function protectDoor(is_admin: number, users: object[]) {
  for (const list of [opened, dialogs, prompts]) list.length = 0;
  protect.mockClear();
  setRouter({ open: (key) => void opened.push(key) } as Partial<WindowRouter> as WindowRouter);
  overlays.customAlert = { alert: (options) => void dialogs.push(options), close() {} };
  overlays.LearnIr = { alert: (options) => void prompts.push(options), close() {} };
  const store = configureStore(function* () {});
  store.dispatch(selectHome({ id: 95, is_admin }));
  const devices = [{ devid: 'door', name: 'Front door', type: 'DOORLOCK', protected: 0 }];
  for (const [type, payload] of Object.entries({ devices, users }))
    store.dispatch({ type: `config-${type}`, cmd: 'sync', payload });
  render(<ListProtectedDevices />, withStore(store));
  await act(async () => void fireEvent.press(screen.getByRole('switch', { name: 'Front door' })));
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: 'Add devices' })));
}

test.each([
  ['an administrator', 1],
  ['a member without administrator rights', 0],
])('%s can protect a device if the home has a PIN', async (_, is_admin) => {
  await protectDoor(is_admin, [{ userid: 1, admin: 1, pin: '4711' }]);
  expect(protect).toHaveBeenCalledWith([{ devid: 'door', protected: 1 }]);
  expect([opened, dialogs, prompts]).toEqual([['selectListDevice'], [], []]);
});

test.each([
  ['asks an administrator to create a PIN', 1, commonStrings.warningCreatePinCode, 'createPinCode'],
  ['tells other members that administrators can create a PIN', 0, commonStrings.pinIsForAdmin, undefined],
])('protecting a device in a home without a PIN %s', async (_, is_admin, message, page) => {
  await protectDoor(is_admin, [{ userid: 1, admin: 1 }]);
  expect(protect).not.toHaveBeenCalled();
  expect(dialogs.map((dialog) => dialog.message)).toEqual([message, message]);
  dialogs[0].rightButton?.onPress?.();
  expect(opened).toEqual(page ? [page] : []);
});

test('a device cannot be protected before the app has loaded the PIN of the home', async () => {
  await protectDoor(1, []);
  expect([protect.mock.calls, opened, dialogs, prompts.length]).toEqual([[], [], [], 2]);
});

test('devices in the demo home can be protected without a PIN', async () => {
  isDemo.mockReturnValue(true);
  await protectDoor(0, [{ id: 'demo' }]);
  isDemo.mockRestore();
  expect(dialogs.map(({ message }) => message)).toEqual(Array(2).fill(securityStrings.demoHasNoPin));
  expect([protect.mock.calls, opened]).toEqual([[], []]);
  for (const { leftButton } of dialogs) leftButton?.onPress?.();
  expect([protect.mock.calls.length, opened]).toEqual([1, ['selectListDevice']]);
});
