/*
 * Checks that registering sends a cleaned phone number or email address, by filling in the whole
 * form and reading the last dispatched action.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { changeTypeLogin } from '@/store/actions/authActions';
import { configureStore } from '@/store/configureStore';
import { Register } from './Register';

test.each([
  ['Email', 'anna@example.com ', { email: 'anna@example.com' }],
  ['Phone number', '+1 (555) 123-0001', { phonenumber: '+15551230001' }],
])('%s "%s" is registered without its spaces and separators', (field, text, identity) => {
  const store = configureStore(function* () {});
  if (field === 'Email') store.dispatch(changeTypeLogin(undefined));
  const dispatch = jest.spyOn(store, 'dispatch');
  render(<Register />, withStore(store));
  // The keys are the placeholders by which the loop finds the fields. The two passwords have to
  // match, or the form would show an error and send nothing.
  const texts = { [field]: text, Password: 'secret', 'Repeat the password': 'secret' };
  for (const [placeholder, typed] of Object.entries(texts))
    fireEvent.changeText(screen.getByPlaceholderText(placeholder), typed);
  fireEvent.press(screen.getByRole('button', { name: 'Register' }));
  // `lastCall` is the list of arguments, hence the array around the action.
  expect(dispatch.mock.lastCall).toMatchObject([{ type: 'REGESTER', payload: identity }]);
});
