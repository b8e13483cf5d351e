import { fireEvent, render, screen } from '@testing-library/react-native';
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
