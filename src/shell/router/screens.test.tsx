import { render, screen } from '@testing-library/react-native';
import { RouteScreen } from './screens';

test.each([
  ['engineerDeviceInfo', 'Engineer device info', 1],
  ['speaker', 'Speaker', 0],
])('the place of "%s", which is yet to come, has a title and %s ways back', (name, title, waysBack) => {
  render(<RouteScreen route={{ name }} />);
  expect(screen.getByText(title)).toBeTruthy();
  expect(screen.queryAllByRole('button')).toHaveLength(waysBack);
});
