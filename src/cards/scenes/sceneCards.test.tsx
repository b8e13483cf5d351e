import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Scene, SceneCustom } from './sceneCards';

beforeEach(() => jest.useFakeTimers());

const cards = { Scene, SceneCustom };
const press = () => fireEvent.press(screen.getByText('Dinner'));

test.each(['Scene', 'SceneCustom'] as const)('%s ignores presses while it shows its spinner', (name) => {
  const Card = cards[name];
  const [first, newest] = [jest.fn(), jest.fn()];
  render(<Card isControl title="Dinner" onPress={first} />);
  screen.rerender(<Card isControl title="Dinner" onPress={newest} />);
  const press = () => fireEvent.press(screen.getByRole('button'));
  press();
  // The button is busy, not disabled, so that it keeps the focus in a browser.
  expect(screen.getByRole('button')).toBeBusy();
  act(() => jest.advanceTimersByTime(999));
  press();
  expect(newest).toHaveBeenCalledTimes(1);
  act(() => jest.advanceTimersByTime(1));
  expect(screen.getByRole('button')).not.toBeBusy();
  press();
  expect([first.mock.calls.length, newest.mock.calls.length]).toEqual([0, 2]);
});

test.each([
  ['Scene', {}, 0],
  ['SceneCustom', {}, 2],
  ['SceneCustom', { isControl: true, selectMode: true }, 2],
] as const)(
  'a press on %s with the props %j switches the scene between active and inactive',
  (name, mode, pressed) => {
    const Card = cards[name];
    const [onPress, onChange] = [jest.fn(), jest.fn()];
    render(<Card title="Dinner" onPress={onPress} onChange={onChange} {...mode} />);
    press();
    press();
    expect(onChange.mock.calls).toEqual([[true], [false]]);
    expect(onPress).toHaveBeenCalledTimes(pressed);
  },
);

test('a scene row without a spinner runs the scene at every press', () => {
  const onPress = jest.fn();
  render(<SceneCustom isControl hasLoading={false} title="Dinner" onPress={onPress} />);
  press();
  press();
  expect(onPress).toHaveBeenCalledTimes(2);
});
