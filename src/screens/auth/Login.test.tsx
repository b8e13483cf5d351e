/*
 * Runs the sign-in screen on a real store and checks the dialogs it shows and the actions it
 * sends. `open` has to come first in a test: it empties both recordings, prepares the store and
 * renders the screen, and the small helpers then type and press in that screen. Recorded actions
 * go no further than `sent`, so the tests play the cloud's part themselves by calling the
 * callbacks they find in the payloads.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { PanGestureHandler } from 'react-native-gesture-handler';
import { connection } from '@/connection';
import { type AlertOptions, overlays } from '@/handles/overlays';
import { changeTypeLogin, loginSuccess } from '@/store/actions/authActions';
import { changeCountry } from '@/store/actions/configActions';
import { actionTypes } from '@/store/actionTypes';
import type { ActionOf, AppAction } from '@/store/appAction';
import { configureStore } from '@/store/configureStore';
import { launchSettings } from '@/store/launchSettings';
import { Login } from './Login';

let dialogs: AlertOptions[];
let sent: AppAction[];

/**
 * Dispatches the `before` actions for real, to set up the state, and renders the screen. They
 * precede the spy, so `sent` holds only what follows. The returned function changes the store
 * while the screen is shown.
 */
function open(...before: AppAction[]) {
  dialogs = [];
  overlays.customAlert = { alert: (options) => dialogs.push(options), close: () => {} };
  const store = configureStore(function* () {});
  for (const action of before) store.dispatch(action);
  const dispatch = jest.spyOn(store, 'dispatch');
  sent = [];
  // Records the action instead of passing it on, so the state stays as `before` left it, whatever
  // the test presses.
  dispatch.mockImplementation((action) => {
    sent.push(action as AppAction);
    return action;
  });
  render(<Login />, withStore(store));
  return (action: AppAction) => {
    // Without the restored `dispatch`, the action would only be recorded and the screen wouldn't
    // change.
    dispatch.mockRestore();
    act(() => void store.dispatch(action));
  };
}

const type = (field: string, text: string) => fireEvent.changeText(screen.getByPlaceholderText(field), text);
const press = (text: string) => fireEvent.press(screen.getByText(text));
const signIn = () => press('Login');

// Texts made of spaces count as blank. The empty `sent` proves that the check stops the sign-in
// before anything is dispatched.
test.each([
  ['Phone number', '  ', 'x', "Phone number can't blank"],
  ['Phone number', '0912', '  ', "Password can't blank"],
  ['Email', '', 'x', "Email can't blank"],
  ['Email', 'anna@home', 'x', 'Email is invalid'],
])('signing in with %s "%s" and password "%s" shows the error "%s"', (field, identity, password, message) => {
  // The form starts with the phone number, so only the email cases need the switch.
  open(...(field === 'Email' ? [changeTypeLogin(undefined)] : []));
  type(field, identity);
  type('Password', password);
  signIn();
  expect(dialogs).toMatchObject([{ title: 'Notification', message }]);
  expect(sent).toEqual([]);
});

test('signing in replaces the leading zero of a phone number with the calling code', () => {
  // The spaces belong to the password and have to arrive unchanged, unlike those around an email
  // address.
  const user = { phonenumber: '+84912345', password: ' secret ' };
  open(changeCountry({ cca2: 'VN', callingCode: '84' }), loginSuccess({ data: user }));
  // The first sign-in uses the number filled in from the stored user, the second the typed
  // "0912345". Both have to give "+84912345".
  signIn();
  type('Phone number', '0912345');
  signIn();
  expect(sent.map(({ payload }) => payload)).toMatchObject([user, user]);
});

test('the sign-in form shows the calling code of the chosen country', () => {
  const change = open(changeCountry({ cca2: 'VN', callingCode: '84' }));
  screen.getByText('(+84)');
  change(changeCountry({ cca2: 'IN', callingCode: '91' }));
  screen.getByText('(+91)');
});

test('signing in removes the spaces around the email address', () => {
  open(changeTypeLogin(undefined));
  type('Email', ' anna@example.com ');
  type('Password', 'x');
  signIn();
  expect(sent).toMatchObject([{ type: actionTypes.LOGIN_ACTION, payload: { email: 'anna@example.com' } }]);
});

test('pressing "Login", "Forgot password" or "Register" turns demo mode off', () => {
  open();
  press('Demo mode');
  expect(connection.isBotMode()).toBe(true);
  // The action is only recorded, so the demo home doesn't open and the sign-in screen stays usable
  // with demo mode still on.
  expect(sent.map((action) => action.type)).toEqual([actionTypes.LOGIN_ACTION]);
  type('Phone number', '1');
  type('Password', '1');
  for (const button of ['Login', 'Forgot password', 'Register']) {
    // Turned on again for each button, because the previous one has just turned it off.
    connection.setDemoMode(true);
    press(button);
    // The button's name is part of the comparison so that a failure tells which one it was.
    expect([button, connection.isBotMode()]).toEqual([button, false]);
  }
});

test('signs the user in again after they have completed their profile', async () => {
  open();
  type('Phone number', '5550007');
  type('Password', 'x');
  signIn();
  // Does what happens when the cloud asks for more data: the callback replaces the sign-in form
  // with the profile form.
  act(() => (sent[0] as ActionOf<'LOGIN_ACTION'>).payload.callbackLogin?.());
  type('Username', 'Anna');
  // With 35 characters, the address is longer than the 25 that the username field allows, so a
  // limit like that on this field would cut it. The space typed after it has to be trimmed.
  const email = 'anna.vandenbroucke.1985@example.com';
  // Unlike `type`, this stops at the field's `maxLength`.
  await userEvent.type(screen.getByPlaceholderText('Email'), `${email} `);
  press('Update');
  const { data, onDoneUpdate } = (sent.at(-1) as ActionOf<'UPDATE_PROFILE'>).payload;
  expect(data).toEqual({ username: 'Anna', email, phonenumber: '+15550007' });
  act(() => onDoneUpdate?.());
  expect(sent.at(-1)).toMatchObject({
    type: actionTypes.LOGIN_ACTION,
    payload: { phonenumber: '+15550007' },
  });
});

test("leaving the profile form doesn't let a swipe close the sign-in screen", () => {
  const Stack = createStackNavigator();
  open();
  // Renders the screen again inside a navigator, as the second route, so that there is a screen to
  // swipe back to.
  screen.rerender(
    <NavigationContainer initialState={{ routes: [{ name: 'loadingInitial' }, { name: 'login' }] }}>
      <Stack.Navigator screenOptions={{ gestureEnabled: false }}>
        <Stack.Screen name="loadingInitial">{() => null}</Stack.Screen>
        <Stack.Screen name="login" component={Login} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  type('Phone number', '5550007');
  type('Password', 'x');
  signIn();
  act(() => (sent[0] as ActionOf<'LOGIN_ACTION'>).payload.callbackLogin?.());
  press('Back');
  screen.getByPlaceholderText('Password');
  // The last gesture handler is the one of the top screen, which is the sign-in screen.
  expect(screen.UNSAFE_getAllByType(PanGestureHandler).at(-1)?.props.enabled).toBe(false);
});

test('a profile is sent without a phone number if the user signed in by email', () => {
  open(changeTypeLogin(undefined));
  type('Email', 'anna@example.com');
  type('Password', 'x');
  signIn();
  act(() => (sent[0] as ActionOf<'LOGIN_ACTION'>).payload.callbackLogin?.());
  type('Username', 'Anna');
  press('Update');
  const { data } = (sent[1] as ActionOf<'UPDATE_PROFILE'>).payload;
  expect(data).toEqual({ username: 'Anna', email: 'anna@example.com', phonenumber: undefined });
});

// The choice repeats after three presses, so 3 selects the same server as 0. `undefined` stands
// for no action as well as for an action without a payload.
test.each([
  [0, true, 'product'],
  [1, true, 'develop'],
  [2, true, undefined],
  [3, true, 'product'],
  [0, false, undefined],
])(
  'after %s presses on "Remember me", a long press (server choice allowed: %s) selects server %s',
  (presses, isAllowed, server) => {
    launchSettings.isAllowChangeSever = isAllowed;
    open();
    for (let i = 0; i < presses; i++) press('Remember me');
    fireEvent(screen.getByText('Remember me'), 'longPress');
    // Searched by type, because the presses on the checkbox send actions of their own.
    const chosen = sent.find((action) => action.type === actionTypes.SERVER_CHANGE_TYPE);
    expect(chosen?.payload).toBe(server);
  },
);
