import { render, screen } from '@testing-library/react-native';
import { RouteScreen } from './screens';

jest.mock('./tables/laterScreens', () => ({ laterScreens: {} }));

test('the place of a screen that is yet to come has a title and a way back', async () => {
  render(<RouteScreen route={{ name: 'engineerDeviceInfo' }} />);
  expect(await screen.findByText('Engineer device info')).toBeTruthy();
  expect(screen.queryAllByRole('button')).toHaveLength(1);
});
