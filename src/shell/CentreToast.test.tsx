import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import type { Overlays } from '@/handles/overlays';
import { CentreToast } from './CentreToast';

test('a toast disappears two seconds after the last call of `show`', () => {
  jest.useFakeTimers();
  const toast = createRef<Overlays['toast']>();
  render(<CentreToast ref={toast} />);
  const show = () => act(() => toast.current?.show('Failed to upload'));
  show();
  act(() => jest.advanceTimersByTime(1500));
  show();
  act(() => jest.advanceTimersByTime(1500));
  expect(screen.getByText('Failed to upload')).toBeTruthy();
  act(() => jest.advanceTimersByTime(500));
  expect(screen.queryByText('Failed to upload')).toBeNull();
});
