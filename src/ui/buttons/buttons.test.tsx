import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { Keyboard, StyleSheet } from 'react-native';
import { Button, ButtonIcon, ButtonLabelBorder, ButtonOverlay } from '.';

const onPress = jest.fn();
const dismiss = jest.spyOn(Keyboard, 'dismiss');
const button = () => screen.getByRole('button');

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

test.each([
  [
    'ButtonIcon ignores a second press within 500 ms',
    <ButtonIcon key="" iconName="add" onPress={onPress} />,
    2,
  ],
  [
    'ButtonLabelBorder ignores a second press within 500 ms',
    <ButtonLabelBorder key="" title="Done" onPress={onPress} />,
    2,
  ],
  ['Button handles every quick press', <Button key="" title="Login" onPress={onPress} />, 4],
])('%s', (_name, element, handled) => {
  render(element);
  for (const pause of [0, 200, 299, 1]) {
    jest.advanceTimersByTime(pause);
    fireEvent.press(button());
  }
  expect(onPress).toHaveBeenCalledTimes(handled);
  expect(dismiss).toHaveBeenCalled();
});

test('a disabled button ignores presses and is still a button for screen readers', async () => {
  render(<Button title="Save" disable onPress={onPress} />);
  expect(button()).toBeDisabled();
  await userEvent.setup().press(button());
  expect(onPress).not.toHaveBeenCalled();
});

test('a button fits into the window even if its `width` is larger', () => {
  const windowWidth = 750;
  const width = (element: React.ReactElement) => {
    const { unmount } = render(element);
    const style = StyleSheet.flatten(button().props.style);
    unmount();
    return style.width;
  };
  expect(width(<Button width={1000} />)).toBe(windowWidth - 24);
  expect(width(<ButtonOverlay width={1000} />)).toBe(windowWidth - 32);
  expect(width(<ButtonOverlay widthButton={100} />)).toBe(100);
  expect(width(<ButtonOverlay widthButton={100} style={{ width: '100%' }} />)).toBe('100%');
});
