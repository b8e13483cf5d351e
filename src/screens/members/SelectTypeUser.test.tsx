import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { SelectTypeUser } from './SelectTypeUser';

const NOW = new Date(2026, 4, 20, 9, 30);
const stored = new Date(2026, 2, 1, 12, 34, 56);

beforeEach(() => void jest.useFakeTimers({ now: NOW }));

test.each<[string, Date | undefined, string[], Date | undefined, typeUser?: number]>([
  ['is kept when it has already passed', stored, [], stored],
  ['is kept when another user type is chosen', stored, ['Supporter'], stored],
  ['stays empty for a guest with unlimited access', undefined, [], undefined, 1],
  [
    'can be set for a guest with unlimited access',
    undefined,
    [/^Guest/, '31/05/2026'] as string[],
    new Date(2026, 4, 31, 23, 59, 59),
    1,
  ],
  [
    'is set to today when a normal user becomes a guest',
    undefined,
    ['Guest'],
    new Date(2026, 4, 20, 23, 59, 59),
  ],
  [
    'is saved as the last second of the chosen day',
    stored,
    [/^Guest/, '31/05/2026'] as string[],
    new Date(2026, 4, 31, 23, 59, 59),
  ],
  ['cannot be set to a day before today', stored, [/^Guest/, '19/05/2026'] as string[], stored],
])('the expiry date of a member %s', async (_, expire_time, presses, end, typeUser = expire_time ? 1 : 0) => {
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
