import { render, screen } from '@testing-library/react-native';
import { RouteScreen } from './screens';

test('the place of a screen that is yet to come has a title and a way back', () => {
  render(<RouteScreen route={{ name: 'engineerDeviceInfo' }} />);
  expect(screen.getByText('Engineer device info')).toBeTruthy();
  expect(screen.queryAllByRole('button')).toHaveLength(1);
});
