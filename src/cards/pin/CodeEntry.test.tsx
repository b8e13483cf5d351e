import { fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { CodeEntry } from './CodeEntry';

test('a wrong code clears the input, and a screen reader announces it each time', () => {
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockReset();
  const onMatch = jest.fn();
  const texts = { accessibilityLabel: 'Enter PIN code', mismatchText: 'Wrong PIN code' };
  render(<CodeEntry code="4711" length={4} {...texts} onMatch={onMatch} />);
  const cells = () => screen.getByLabelText('Enter PIN code');
  for (const typed of ['0000', '47', '1234']) fireEvent.changeText(cells(), typed);
  expect(cells().props.value).toBe('');
  expect(say.mock.calls.map(([text]) => text)).toEqual(['Wrong PIN code', 'Wrong PIN code']);
  fireEvent.changeText(cells(), '4711');
  expect([onMatch.mock.calls.length, say.mock.calls.length]).toEqual([1, 2]);
});
