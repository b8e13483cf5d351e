import { fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { CodeEntry } from './CodeEntry';

test('each wrong code clears the input and is announced to screen readers', () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockReset();
  const onMatch = jest.fn();
  const texts = { accessibilityLabel: 'Enter PIN code', mismatchText: 'Wrong PIN code' };
  render(<CodeEntry code="4711" length={4} {...texts} onMatch={onMatch} />);
  const cells = () => screen.getByLabelText('Enter PIN code');
  for (const typed of ['0000', '47', '1234']) fireEvent.changeText(cells(), typed);
  expect(cells().props.value).toBe('');
  expect(announce.mock.calls.map(([text]) => text)).toEqual(['Wrong PIN code', 'Wrong PIN code']);
  fireEvent.changeText(cells(), '4711');
  expect([onMatch.mock.calls.length, announce.mock.calls.length]).toEqual([1, 2]);
});
