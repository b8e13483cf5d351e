import { render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { device } from '@/platform/device';
import { hcStrings } from '@/strings';
import { DeviceSearchStep } from './DeviceSearchStep';

test('the search for a hub mentions the permission for the local network only on iPhones', () => {
  const view = (
    <DeviceSearchStep title="" text="" picture={0} strings={hcStrings} isFound={false} onNext={() => {}} />
  );
  render(view, withStore());
  expect(screen.queryByText(/“Local Network”/)).toBeNull();
  jest.replaceProperty(device, 'platform', 'ios');
  render(view, withStore());
  screen.getByText(/“Local Network”/);
});
