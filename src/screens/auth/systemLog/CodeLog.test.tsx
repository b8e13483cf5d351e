/*
 * Presses the console's buttons with text typed in that would throw if it were evaluated, and
 * checks that output and input are cleared separately.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { CodeLog } from './CodeLog';

test('pressing "Run" in the code console does not execute the typed code', () => {
  jest.useFakeTimers();
  render(<CodeLog />);
  const press = (name: string) => {
    fireEvent.press(screen.getByRole('button', { name }));
    act(() => jest.advanceTimersByTime(1000));
  };
  const code = 'throw new Error("ran")';
  fireEvent.changeText(screen.getByPlaceholderText('Input code'), code);
  press('Run');
  press('Run');
  // Two runs append two results instead of replacing the first.
  expect(screen.getAllByText('40')).toHaveLength(2);
  press('Clear output');
  expect(screen.queryByText('40')).toBeNull();
  screen.getByDisplayValue(code);
  press('Clear input');
  screen.getByDisplayValue('');
});
