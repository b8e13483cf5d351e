import { fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { changeTypeLogin } from '@/store/actions/authActions';
import { configureStore } from '@/store/configureStore';
import { Register } from './Register';

test('an email address can be registered with the space that keyboards add to it', () => {
  const store = configureStore(function* () {});
  store.dispatch(changeTypeLogin(undefined));
  const dispatch = jest.spyOn(store, 'dispatch');
  render(<Register />, withStore(store));
  const texts = { Email: 'anna@example.com ', Password: 'secret', 'Repeat the password': 'secret' };
  for (const [field, text] of Object.entries(texts))
    fireEvent.changeText(screen.getByPlaceholderText(field), text);
  fireEvent.press(screen.getByRole('button', { name: 'Register' }));
  expect(dispatch.mock.lastCall).toMatchObject([
    { type: 'REGESTER', payload: { email: 'anna@example.com' } },
  ]);
});
