import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { SelectTypeUser } from './SelectTypeUser';

const NOW = new Date(2026, 4, 20, 9, 30);
const stored = new Date(2026, 2, 1, 12, 34, 56);

beforeEach(() => void jest.useFakeTimers({ now: NOW }));

test.each<[string, Date | undefined, string[], Date | undefined, typeUser?: number]>([
  ['a stored end, though it has passed', stored, [], stored],
  ['a stored end for another type', stored, ['Supporter'], stored],
  ['nothing for a guest who may always come', undefined, [], undefined, 1],
  [
    'the day that such a guest is given',
    undefined,
    [/^Guest/, '31/05/2026'] as string[],
    new Date(2026, 4, 31, 23, 59, 59),
    1,
  ],
  ['today for who had none', undefined, ['Guest'], new Date(2026, 4, 20, 23, 59, 59)],
  [
    'the whole of the day that was picked',
    stored,
    [/^Guest/, '31/05/2026'] as string[],
    new Date(2026, 4, 31, 23, 59, 59),
  ],
  ['no day before today', stored, [/^Guest/, '19/05/2026'] as string[], stored],
])('access ends with %s', async (_, expire_time, presses, end, typeUser = expire_time ? 1 : 0) => {
  const onChangeTypeUser = jest.fn();
  render(
    <SelectTypeUser
      userid={8}
      admin={0}
      typeUser={typeUser}
      expire_time={expire_time}
      onChangeTypeUser={onChangeTypeUser}
    />,
    withStore(),
  );
  for (const name of presses) {
    fireEvent.press(screen.queryByRole('radio', { name }) ?? screen.getByRole('button', { name }));
    await act(() => jest.advanceTimersByTimeAsync(1000));
  }
  fireEvent.press(screen.getByRole('button', { name: /Done/ }));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(onChangeTypeUser.mock.calls[0][0].expiry).toBe(end && Math.trunc(end.getTime() / 1000));
});
