/*
 * Tests the `Alert` dialog through its handle and its rendered buttons, with fake timers instead
 * of real time. `show` renders the dialog, `run`, `press` and `wait` drive it, and callbacks made
 * with `logCall` leave their names in `calls`, so that a test can check both which ones ran and in
 * what order. The waits are chosen around two delays of `Alert`: 100 ms for the fade-out and 220
 * ms from a press to the button's action.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { AccessibilityInfo, Text } from 'react-native';
import { runWithLoading } from '@/handles/feedback';
import type { ApiResult } from '@/store/types';
import { Alert, type AlertProps, type DialogHandle } from './Alert';

const calls: string[] = [];
const logCall = (call: string) => () => void calls.push(call);

const show = (props: AlertProps = {}) => {
  const dialog = createRef<DialogHandle>();
  const view = render(<Alert {...props} ref={dialog} />);
  // Reads the handle at the time of the call. `act` applies the state updates before the next line
  // of the test looks at the screen.
  const run = (callback: (handle: DialogHandle) => void) =>
    act(() => callback(dialog.current as DialogHandle));
  return { run, unmount: view.unmount };
};
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

beforeEach(() => {
  jest.useFakeTimers();
  // Empties the array in place, because `logCall` and the tests share this one array.
  calls.length = 0;
});

test('a button closes its dialog before its action opens another dialog', () => {
  const { run } = show();
  const second = { title: 'Second', leftButton: { text: 'OK' } };
  run((dialog) =>
    dialog.alert({
      title: 'First',
      leftButton: { text: 'Cancel' },
      rightButton: { text: 'Go on', onPress: () => dialog.alert(second) },
    }),
  );
  press('Go on');
  // Ends the fade-out, which removes the first dialog and starts the timer of the action with the
  // remaining 220 - 100 = 120 ms.
  wait(100);
  expect(screen.queryByText('First')).toBeNull();
  // 219 ms after the press, the action is still 1 ms away.
  wait(119);
  expect(screen.queryByText('Second')).toBeNull();
  wait(1);
  expect(screen.getByText('Second')).toBeTruthy();
});

test('a dialog stays open after a press on a button with `unHide` or `dontClose`', () => {
  const { run } = show({
    title: 'Code',
    middleButton: { text: 'Resend', unHide: true, onPress: logCall('resend') },
    rightButton: { text: 'OK', dontClose: true, onPress: logCall('ok') },
  });
  run((dialog) => dialog.open());
  // The right button with `dontClose` runs its action at once, without a timer, so no wait is
  // needed.
  press('OK');
  expect(calls).toEqual(['ok']);
  press('Resend');
  // Long enough for the delayed action (220 ms) and for a fade-out (100 ms), which must not happen
  // here.
  wait(500);
  expect(calls).toEqual(['ok', 'resend']);
  expect(screen.getByText('Code')).toBeTruthy();
});

test('a dialog that stays open ignores its buttons while its request is running', async () => {
  const request = jest.fn(
    () => new Promise<ApiResult>((resolve) => setTimeout(resolve, 1000, { success: true, statusCode: 200 })),
  );
  const { run } = show({
    rightButton: { text: 'Confirm', unHide: true, onPress: () => void runWithLoading(request) },
  });
  run((dialog) => dialog.open());
  // The first press starts the request after 220 ms, and it takes 1000 ms. The second press comes
  // at 500 ms, in the middle of it, and must not schedule another action.
  for (const _press of ['first', 'second']) {
    press('Confirm');
    wait(500);
  }
  // The async variant also lets promise callbacks run, so that the request can settle within the
  // test.
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(request).toHaveBeenCalledTimes(1);
});

test('closing a dialog runs the callbacks of its options, its props and `close()` in this order', () => {
  const { run } = show({ onClose: logCall('owner') });
  run((dialog) => {
    const onClose = () => {
      calls.push('options');
      // Opening a dialog also runs the waiting callbacks of `close()`. They must have been taken
      // off the list by now, otherwise 'caller' would be logged before 'owner' and then a second
      // time.
      dialog.alert({ title: 'Opened by onClose' });
    };
    dialog.alert({ title: 'First', onClose });
    dialog.close(logCall('caller'));
  });
  wait(100);
  expect(calls).toEqual(['options', 'owner', 'caller']);
  expect(screen.getByText('Opened by onClose')).toBeTruthy();
});

test('the callback of `close()` runs once, even if a new dialog replaces the closing one', () => {
  const { run } = show();
  run((dialog) => dialog.alert({ title: 'Restart', onClose: logCall('never') }));
  run((dialog) => dialog.close(logCall('restart')));
  // Half of the fade-out: the first dialog is still closing when the next one opens. Opening
  // cancels the close timer and runs 'restart' right away, but the replaced options never get
  // their `onClose`.
  wait(50);
  run((dialog) => dialog.alert({ title: 'Something else' }));
  wait(1000);
  expect(calls).toEqual(['restart']);
  expect(screen.getByText('Something else')).toBeTruthy();
  run((dialog) => dialog.close());
  wait(100);
  expect(calls).toEqual(['restart']);
});

test('a new alert replaces the content of an open dialog', () => {
  const { run } = show();
  const onUnmount = jest.fn();
  // React calls the function that a ref callback returns when the element is removed, so
  // `onUnmount` counts how often the old content goes away.
  run((dialog) => dialog.alert({ renderContent: () => <Text ref={() => onUnmount}>Classes</Text> }));
  run((dialog) => dialog.alert({ renderContent: () => <Text>Code</Text> }));
  expect(onUnmount).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Classes')).toBeNull();
  expect(screen.getByText('Code')).toBeTruthy();
});

test('a final dialog is not replaced, and others can open after it has closed', () => {
  const { run } = show();
  run((dialog) => dialog.alert({ title: 'Session ended', isFinal: true }));
  run((dialog) => dialog.alert({ title: 'New firmware' }));
  expect(screen.getByText('Session ended')).toBeTruthy();
  run((dialog) => dialog.close());
  // The final options stay in force until the fade-out has ended. An alert before that would still
  // be ignored.
  wait(100);
  run((dialog) => dialog.alert({ title: 'New firmware' }));
  expect(screen.getByText('New firmware')).toBeTruthy();
});

test('the back button closes a dialog without running an action', () => {
  const { run, unmount } = show();
  const options = { title: 'Delete?', leftButton: { text: 'Yes', onPress: logCall('deleted') } };
  run((dialog) => dialog.alert(options));
  fireEvent(screen.getByText('Delete?'), 'requestClose');
  wait(1000);
  expect(screen.queryByText('Delete?')).toBeNull();
  run((dialog) => dialog.alert(options));
  press('Yes');
  // Unmounting during the fade-out runs the waiting callback of `close()`, which schedules the
  // action. The effect that clears the action timers must be cleaned up after that, so its place
  // below `useDialog` matters.
  unmount();
  wait(1000);
  expect(calls).toEqual([]);
});

test.each([true, false])('screen readers announce each opened dialog once (`useModal`: %s)', (useModal) => {
  // Both cases of the table may share one spy, so the calls of the previous case are dropped.
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockReset();
  const { run } = show({ useModal });
  run((dialog) => dialog.alert({ title: 'Notification', message: 'Wrong password' }));
  wait(1000);
  run((dialog) => dialog.alert({ title: 'Enter PIN code', renderContent: () => <Text>Cells</Text> }));
  wait(1000);
  run((dialog) => dialog.close());
  wait(1000);
  // Title and message are joined with a full stop. A dialog with custom content is announced by
  // its title alone, and closing announces nothing.
  expect(announce.mock.calls.map(([text]) => text)).toEqual([
    'Notification. Wrong password',
    'Enter PIN code',
  ]);
});
