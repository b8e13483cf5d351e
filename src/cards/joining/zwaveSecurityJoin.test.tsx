/*
 * Follows the dialogs for secure joining from the hub's question to the answer on the connection.
 * Both connection operations are mocked and record what they are given in `answers`, and a mounted
 * `Alert` serves as the overlay in which the dialogs open. The tested module remembers its open
 * question across tests, so a test that leaves a dialog open can affect a later one that asks the
 * same.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { connection } from '@/connection';
import { overlays } from '@/handles/overlays';
import { Alert } from '@/ui';
import { zwaveSecurityJoin } from './zwaveSecurityJoin';

const report = { machc: '02:01', bridgeKey: 'zwave' };
const answers: unknown[] = [];
const sent = (value: object) => ({ brigde_key: 'zwave', action: 2, machc: '02:01', value });

beforeEach(() => {
  jest.useFakeTimers();
  // The mocks and the tests share this array, so it is emptied in place.
  answers.length = 0;
  for (const operation of ['zwaveConfigLevelSecurity', 'zwaveConfigInputCodeSecurity'] as const) {
    // The operations take a list, of which the first item is recorded.
    jest.spyOn(connection, operation).mockImplementation(async ([item]) => {
      answers.push(item);
      return { success: true };
    });
  }
  render(
    <Alert
      ref={(handle) => {
        // React passes null when the `Alert` unmounts, which removes the handle.
        overlays.AddNewDevice = handle ?? undefined;
      }}
    />,
  );
});

const askForClasses = (value = {}) =>
  act(() =>
    zwaveSecurityJoin?.selectLevelSecurity({
      ...report,
      value: { securitySupport: ['S2 Access', 'S2', 'S0'], ...value },
    }),
  );

test('a joining Z-Wave device gets the security classes that are switched on', () => {
  askForClasses();
  // `S2 Access` is first in the offer and so already on. Adding `S0` gives the two expected
  // classes, and `S2` stays off.
  fireEvent.press(screen.getByRole('switch', { name: 'S0' }));
  // The hub repeats its request. The open dialog must keep the user's choice.
  askForClasses();
  fireEvent.press(screen.getByText(/Continue/));
  expect(answers).toEqual([sent({ securityClass: ['S2 Access', 'S0'] })]);
});

test.each([
  ['within 20 seconds', {}, 20_000],
  ['within the time that the hub sets', { duration: 5000 }, 5000],
])('a Z-Wave device joins without a security class if the user does not decide %s', (_, value, ms) => {
  askForClasses(value);
  // One millisecond before the limit, nothing may have been sent.
  act(() => jest.advanceTimersByTime(ms - 1));
  expect(answers).toEqual([]);
  act(() => jest.advanceTimersByTime(1000));
  expect(answers).toEqual([sent({ securityClass: [] })]);
  expect(screen.queryByText('ADD NEW DEVICE')).toBeNull();
});

test("the digits from a Z-Wave device's label complete its security key", () => {
  const ask = () =>
    act(() => zwaveSecurityJoin?.inputSecurityCode({ ...report, value: { dskKey: '-11111-22222' } }));
  ask();
  // At least four digits are needed, so the button starts disabled. `getByRole` throws if there is
  // no such button.
  screen.getByRole('button', { name: /Done/, disabled: true });
  fireEvent.changeText(screen.getByLabelText('Match security code...'), '12345');
  // The hub repeats its request. The open dialog must keep the typed digits.
  ask();
  fireEvent.press(screen.getByText(/Done/));
  // The typed block is put in front of the key as it came: `12345` + `-11111-22222`.
  expect(answers).toEqual([sent({ dskKey: '12345-11111-22222' })]);
  // The hub asks again, because the digits were wrong.
  ask();
  // Answering closed the first dialog and cleared its question, so the same key opens a new dialog
  // with an empty field.
  expect(screen.getByLabelText('Match security code...').props.value).toBe('');
  // The phone's back button closes the dialog, but the hub still waits.
  act(() => overlays.AddNewDevice?.close());
  act(() => jest.runOnlyPendingTimers());
  expect(screen.queryByLabelText('Match security code...')).toBeNull();
  // The key is unchanged, so the dialog opens again only if closing it also cleared the remembered
  // question.
  ask();
  screen.getByLabelText('Match security code...');
});
