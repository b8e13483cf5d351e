import { act, render, screen } from '@testing-library/react-native';
import { CentreToast } from './CentreToast';
import { overlays } from './overlays';

test('shows a text for two seconds after it was last asked for', () => {
  jest.useFakeTimers();
  render(<CentreToast />);
  const show = () => act(() => overlays.toast?.show('Failed to upload'));
  show();
  act(() => jest.advanceTimersByTime(1500));
  show();
  act(() => jest.advanceTimersByTime(1500));
  expect(screen.getByText('Failed to upload')).toBeTruthy();
  act(() => jest.advanceTimersByTime(500));
  expect(screen.queryByText('Failed to upload')).toBeNull();
});
