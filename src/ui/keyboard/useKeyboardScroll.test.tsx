import { act, renderHook } from '@testing-library/react-native';
import { Keyboard, type KeyboardEvent } from 'react-native';
import { useKeyboardScroll } from './useKeyboardScroll';

const WINDOW_HEIGHT = 600;

test('a page ends above the keyboard, however often the keyboard is reported', () => {
  let reportKeyboard: (event: KeyboardEvent) => void = () => {};
  jest.spyOn(Keyboard, 'addListener').mockImplementation((name, listener) => {
    if (name === 'keyboardDidShow') reportKeyboard = listener;
    return { remove: () => {} } as ReturnType<typeof Keyboard.addListener>;
  });
  let margin = 0;
  type OnMeasured = (x: number, y: number, width: number, height: number) => void;
  const view = { measureInWindow: (report: OnMeasured) => report(0, 0, 300, WINDOW_HEIGHT - margin) };
  const scroller = { current: { scrollTo: () => {}, getView: () => view } };
  const { result } = renderHook(() => useKeyboardScroll(scroller, { extraHeight: 0, restoresOffset: false }));
  const report = (...heights: number[]) => {
    act(() => {
      for (const height of heights)
        reportKeyboard({ endCoordinates: { screenY: WINDOW_HEIGHT - height } } as KeyboardEvent);
    });
    margin = result.current.hiddenHeight;
    return margin;
  };
  expect(report(216, 260)).toBe(260);
  expect(report(300)).toBe(300);
});
