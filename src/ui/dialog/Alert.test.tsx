import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { AccessibilityInfo, Text } from 'react-native';
import { Alert, type AlertProps, type DialogHandle } from './Alert';

const calls: string[] = [];
const note = (call: string) => () => void calls.push(call);

const show = (props: AlertProps = {}) => {
  const dialog = createRef<DialogHandle>();
  const view = render(<Alert {...props} ref={dialog} />);
  const run = (act_: (handle: DialogHandle) => void) => act(() => act_(dialog.current as DialogHandle));
  return { run, unmount: view.unmount };
};
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

beforeEach(() => {
  jest.useFakeTimers();
  calls.length = 0;
});

test('a button closes the dialog first, so that its action can open another one on the same instance', () => {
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
  wait(100);
  expect(screen.queryByText('First')).toBeNull();
  wait(119);
  expect(screen.queryByText('Second')).toBeNull();
  wait(1);
  expect(screen.getByText('Second')).toBeTruthy();
});

test('`unHide` and `dontClose` keep the dialog open, and `dontClose` runs the action without a delay', () => {
  const { run } = show({
    title: 'Code',
    middleButton: { text: 'Resend', unHide: true, onPress: note('resend') },
    rightButton: { text: 'OK', dontClose: true, onPress: note('ok') },
  });
  run((dialog) => dialog.open());
  press('OK');
  expect(calls).toEqual(['ok']);
  press('Resend');
  wait(500);
  expect(calls).toEqual(['ok', 'resend']);
  expect(screen.getByText('Code')).toBeTruthy();
});

test('closing runs the callbacks of options, props and caller in this order, and keeps a dialog that one opens', () => {
  const { run } = show({ onClose: note('owner') });
  run((dialog) => {
    const onClose = () => {
      calls.push('options');
      dialog.alert({ title: 'Opened by onClose' });
    };
    dialog.alert({ title: 'First', onClose });
    dialog.close(note('caller'));
  });
  wait(100);
  expect(calls).toEqual(['options', 'owner', 'caller']);
  expect(screen.getByText('Opened by onClose')).toBeTruthy();
});

test('a new alert replaces one that is closing, whose callback still runs exactly once', () => {
  const { run } = show();
  run((dialog) => dialog.alert({ title: 'Restart', onClose: note('never') }));
  run((dialog) => dialog.close(note('restart')));
  wait(50);
  run((dialog) => dialog.alert({ title: 'Something else' }));
  wait(1000);
  expect(calls).toEqual(['restart']);
  expect(screen.getByText('Something else')).toBeTruthy();
  run((dialog) => dialog.close());
  wait(100);
  expect(calls).toEqual(['restart']);
});

test('a new alert in an open dialog replaces the content and unmounts the old one', () => {
  const { run } = show();
  const gone = jest.fn();
  run((dialog) => dialog.alert({ renderContent: () => <Text ref={() => gone}>Classes</Text> }));
  run((dialog) => dialog.alert({ renderContent: () => <Text>Code</Text> }));
  expect(gone).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Classes')).toBeNull();
  expect(screen.getByText('Code')).toBeTruthy();
});

test('the back button closes a dialog without running an action, and unmounting cancels a pending one', () => {
  const { run, unmount } = show();
  const options = { title: 'Delete?', leftButton: { text: 'Yes', onPress: note('deleted') } };
  run((dialog) => dialog.alert(options));
  fireEvent(screen.getByText('Delete?'), 'requestClose');
  wait(1000);
  expect(screen.queryByText('Delete?')).toBeNull();
  run((dialog) => dialog.alert(options));
  press('Yes');
  unmount();
  wait(1000);
  expect(calls).toEqual([]);
});

test.each([true, false])('screen readers announce each opened dialog once (`useModal`: %s)', (useModal) => {
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockReset();
  const { run } = show({ useModal });
  run((dialog) => dialog.alert({ title: 'Notification', message: 'Wrong password' }));
  wait(1000);
  run((dialog) => dialog.alert({ title: 'Enter PIN code', renderContent: () => <Text>Cells</Text> }));
  wait(1000);
  run((dialog) => dialog.close());
  wait(1000);
  expect(say.mock.calls.map(([text]) => text)).toEqual(['Notification. Wrong password', 'Enter PIN code']);
});
