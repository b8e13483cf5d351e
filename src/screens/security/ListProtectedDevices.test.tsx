import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { connection } from '@/connection';
import { setRouter, type WindowRouter } from '@/handles/navigation';
import { overlays } from '@/handles/overlays';
import { configureStore } from '@/store/configureStore';
import { ListProtectedDevices } from './ListProtectedDevices';

const change = jest.spyOn(connection, 'updateInfoDevices').mockResolvedValue({ success: true });

test.each([
  ['in a home with a PIN, only removing the protection asks for it', '4711', 2],
  ['in a home without a PIN, devices can be protected and released at once', undefined, 0],
])('%s', async (_, pin, promptCount) => {
  const opened: string[] = [];
  const prompt = jest.fn();
  change.mockClear();
  setRouter({ open: (key) => void opened.push(key) } as Partial<WindowRouter> as WindowRouter);
  overlays.LearnIr = { alert: prompt, close() {} };
  const store = configureStore(function* () {});
  const syncList = (type: string, payload: object[]) =>
    act(() => void store.dispatch({ type: `config-${type}`, cmd: 'sync', payload }));
  const door = { devid: 'door', name: 'Front door', type: 'DOORLOCK', protected: 0 };
  syncList('devices', [door]);
  syncList('users', [{ userid: 1, admin: 1, pin }]);
  render(<ListProtectedDevices />, withStore(store));
  const press = (role: 'button' | 'switch', name: string) =>
    act(async () => void fireEvent.press(screen.getByRole(role, { name })));

  await press('button', 'Add devices');
  await press('switch', 'Front door');
  expect([opened, prompt.mock.calls]).toEqual([['selectListDevice'], []]);
  expect(change).toHaveBeenCalledWith([{ devid: 'door', protected: 1 }]);

  syncList('devices', [{ ...door, protected: 1 }]);
  await press('switch', 'Front door');
  await act(async () => void fireEvent.press(screen.getByText('Delete')));
  expect(prompt).toHaveBeenCalledTimes(promptCount);
  expect(change).toHaveBeenCalledTimes(promptCount ? 1 : 3);
});
