import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { connection } from '@/connection';
import { setRouter, type WindowRouter } from '@/handles/navigation';
import { hcStrings, setStringsLanguage } from '@/strings';
import { ChangeNetwork } from './ChangeNetwork';

const mac = '02:00:00:00:00:01';
const open = jest.fn();

test('the "Next" button is enabled after 15 seconds', async () => {
  jest.useFakeTimers();
  setStringsLanguage('vi');
  setRouter({ open, currentKey: () => 'setupTuts0' } as unknown as WindowRouter);
  const send = jest.spyOn(connection, 'configSystemHC').mockResolvedValue({ success: false });
  const setup = { home: { id: 95 }, fromScene: 'hcDetail', macHcCurrentChange: mac };
  render(<ChangeNetwork {...setup} currentHc={{ mac, is_connect: 1 }} />, withStore());
  await act(async () => {});
  const pressNext = () => act(async () => fireEvent.press(screen.getByText(/Tiếp theo/)));
  for (let second = 0; second < 14; second += 1) act(() => jest.advanceTimersByTime(1000));
  expect(screen.getByRole('button', { name: /Tiếp theo \(1s\)/ })).toBeDisabled();

  act(() => jest.advanceTimersByTime(1000));
  expect(screen.getByRole('button', { name: /Tiếp theo/ })).toBeEnabled();
  expect(screen.queryByText(/đèn LED/)).toBeNull();
  await pressNext();
  expect(send).toHaveBeenCalledWith(mac, 'change_network', 95);
  expect(screen.getByText(/1\. Nhấn và giữ/)).toBeTruthy();
  expect(open).not.toHaveBeenCalled();
  // The user has started the setup mode on the hub itself. The hub is offline now, so no request could reach it.
  fireEvent.press(screen.getByText(hcStrings.hubIsWaiting));
  expect(open).toHaveBeenCalledWith('setupTuts1', setup);
  open.mockClear();

  send.mockResolvedValue({ success: true });
  act(() => jest.advanceTimersByTime(1000));
  await pressNext();
  expect(open).toHaveBeenCalledWith('setupTuts1', setup);
});
