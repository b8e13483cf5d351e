/*
 * Checks how the form treats the text of its code field: it is emptied when a new code is
 * requested, and stripped of spaces before it is handed on.
 */
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { VerifyCodeForm } from './VerifyCodeForm';

test('the typed code disappears when the user requests a new one', () => {
  const onResend = jest.fn();
  render(<VerifyCodeForm sentTo="+15551230001" onNext={jest.fn()} onResend={onResend} />);
  const field = screen.getByPlaceholderText('Verify code');
  fireEvent.changeText(field, '111111');
  fireEvent.press(screen.getByRole('button', { name: /resend/ }));
  expect(field.props.value).toBe('');
  expect(onResend).toHaveBeenCalled();
});

test('a pasted code is sent without its spaces', async () => {
  const onNext = jest.fn();
  render(<VerifyCodeForm sentTo="+15551230001" onNext={onNext} onResend={jest.fn()} />);
  // Has a space in front and one in the middle, so trimming the ends alone wouldn't pass.
  await userEvent.paste(screen.getByPlaceholderText('Verify code'), ' 123 456');
  fireEvent.press(screen.getByRole('button', { name: 'Next' }));
  expect(onNext).toHaveBeenCalledWith('123456');
});
