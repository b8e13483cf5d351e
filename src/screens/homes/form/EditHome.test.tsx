import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { connection } from '@/connection';
import { type AlertOptions, overlays } from '@/handles/overlays';
import { loginSuccess } from '@/store/actions/authActions';
import { configureStore } from '@/store/configureStore';
import type { HomeRecord } from '@/store/types';
import { homeStrings } from '@/strings';
import { EditHome } from './EditHome';

let dialog: AlertOptions;
const onDoneEdit = jest.fn();

function open(home: HomeRecord, password = '') {
  overlays.customAlert = {
    alert: (options) => {
      dialog = options;
    },
    close: () => {},
  };
  onDoneEdit.mockClear();
  const store = configureStore(function* () {});
  store.dispatch(loginSuccess({ data: { email: 'a@b.org', password } }));
  render(
    <Provider store={store}>
      <EditHome home={{ id: 1, name: 'Cabin', ...home }} onDoneEdit={onDoneEdit} />
    </Provider>,
  );
}

test.each([
  ['', '', false],
  ['secret', 'Secret', false],
  ['secret', 'secret', true],
])('with the password "%s", "%s" asks the cloud to delete the home: %s', (stored, typed, isSent) => {
  const deleteHome = jest
    .spyOn(connection, 'deleteHome')
    .mockResolvedValue({ success: false, statusCode: 400 });
  deleteHome.mockClear();
  open({}, stored);
  fireEvent.press(screen.getByText(/Delete home/));
  render(dialog.renderContent?.() as ReactElement);
  fireEvent.changeText(screen.getByPlaceholderText('password'), typed);
  dialog.rightButton?.onPress?.();
  expect(deleteHome).toHaveBeenCalledTimes(isSent ? 1 : 0);
  if (!isSent) expect(dialog.message).toBe(homeStrings.errorrPasswordDontMatch);
});

test('leaving after a change asks, and closes without saving for whoever says so', () => {
  open({});
  fireEvent.changeText(screen.getByDisplayValue('Cabin'), 'Hut');
  fireEvent.press(screen.getByLabelText('Back'));
  expect([onDoneEdit.mock.calls.length, dialog.message]).toEqual([
    0,
    'You have changed home data. Do you want to save changes?',
  ]);
  dialog.leftButton?.onPress?.();
  expect(onDoneEdit).toHaveBeenCalledTimes(1);
});

test('who may not edit a home sees it, and may still ask to delete it', () => {
  open({ is_admin: 0, hcs: [{ mac: '1', is_master: 1 }] });
  expect([screen.queryByDisplayValue('Cabin'), screen.queryByText('OTA')]).toEqual([null, null]);
  screen.getByText('Cabin');
  screen.getByText(/Delete home/);
});
