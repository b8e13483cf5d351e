/*
 * Tests the PIN forms through what the user sees, with the connection's methods replaced by mocks.
 * The first test covers the length check that both forms have, the second the repeated refresh
 * after a forgotten PIN.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { connection } from '@/connection';
import { type AlertOptions, overlays } from '@/handles/overlays';
import { commonStrings } from '@/strings';
import { ChangePinCode } from './ChangePinCode';
import { CreatePinCode } from './CreatePinCode';

test.each([
  [commonStrings.changePinCode, ChangePinCode],
  [commonStrings.createPinCode, CreatePinCode],
])('the form "%s" rejects a PIN with fewer than four digits', (title, Page) => {
  const send = jest.spyOn(connection, 'POST');
  const onMessage = jest.fn();
  overlays.customAlert = { alert: ({ message }) => onMessage(message), close() {} };
  render(<Page />, withStore());
  // The same single digit goes into both fields, so neither is empty and the length check is what
  // stops the form.
  for (const field of screen.getAllByLabelText(/PIN/)) fireEvent.changeText(field, '5');
  fireEvent.press(screen.getByRole('button', { name: title }));
  expect(onMessage).toHaveBeenCalledWith(commonStrings.errorNewPinMust4Character);
  expect(send).not.toHaveBeenCalled();
});

test('the app checks for new home data after a PIN reset', async () => {
  jest.useFakeTimers();
  jest.spyOn(connection, 'forGotPinCode').mockResolvedValue({ success: true, statusCode: 200 });
  const checkVersion = jest.fn();
  connection.checkVersion = checkVersion;
  let question: AlertOptions | undefined;
  overlays.customAlert = {
    alert: (options) => {
      question = options;
    },
    close() {},
  };
  render(<ChangePinCode />, withStore());
  fireEvent.press(screen.getByText('Forgot PIN'));
  expect(checkVersion).not.toHaveBeenCalled();
  question?.rightButton?.onPress?.();
  // One second covers only the delay of 0, as the next check is due after 5 seconds.
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(checkVersion).toHaveBeenCalledTimes(1);
  // By now the delays of 5, 20 and 60 seconds have passed as well.
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(checkVersion.mock.calls.length).toBeGreaterThan(2);
});
