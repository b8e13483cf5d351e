import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { connection } from '@/connection';
import { type AlertOptions, overlays } from '@/handles/overlays';
import { configureStore } from '@/store/configureStore';
import { ChangePinCode } from './ChangePinCode';

test('the members, whose records hold the PIN, are asked for until the cloud has made up a new one', async () => {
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
  render(
    <Provider store={configureStore(function* () {})}>
      <ChangePinCode />
    </Provider>,
  );
  fireEvent.press(screen.getByText('Forgot PIN'));
  expect(checkVersion).not.toHaveBeenCalled();
  question?.rightButton?.onPress?.();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(checkVersion).toHaveBeenCalledTimes(1);
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(checkVersion.mock.calls.length).toBeGreaterThan(2);
});
