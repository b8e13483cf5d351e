/*
 * Renders `HcInfo` for a hub on cable, Wi-Fi and mobile data, and checks which texts appear and
 * which don't. The connection states come from the store, the other details from the record.
 */
import { render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { getStatusHcsSuccess } from '@/store/actions/hcConfigActions';
import { configureStore } from '@/store/configureStore';
import type { HcRecord } from '@/store/types';
import { HcInfo } from './HcInfo';

/**
 * In lower case, so that the expected texts also prove the upper case. The name "HC_DF.D6" is made
 * of the last two bytes.
 */
const mac = '02:00:00:00:df:d6';
/**
 * The mode is a string here and a number in the Wi-Fi row, because both have to be understood.
 */
const uplink = { ip: '10.0.0.2', gateway: '10.0.0.1', network_mode: '0' };
const modem = { apn: 'net', pin: '1234', user: 'me', pass: 'secret', dial_number: '*99#' };

test.each<[string, Partial<HcRecord>, string[], string[]]>([
  ['connected by cable', { lan_interface: uplink }, ['10.0.0.2', 'DHCP', 'Lost connection'], ['Wi-Fi']],
  [
    'connected by Wi-Fi',
    { network_interface: 'WIFI', wifi_interface: { ...uplink, network_mode: 1, wifi_name: 'Home' } },
    ['Home', 'Static'],
    ['Lost connection', 'Connect to master HC'],
  ],
  [
    'connected by mobile data',
    { network_interface: '3G', lan_interface: modem },
    ['net', 'me', '*99#'],
    ['1234', 'secret', 'IP'],
  ],
])('shows the details of a hub %s', (_uplink, hc, shown, hidden) => {
  const store = configureStore(function* () {});
  // The local connection is lost: cable shows it as "Lost connection", while Wi-Fi leaves the row
  // out.
  store.dispatch(getStatusHcsSuccess([{ mac, is_connect_local: 0, is_connect_cloud: 1 }]));
  render(<HcInfo hc={{ mac, ...hc }} />, withStore(store));
  for (const text of ['HC_DF.D6', '02:00:00:00:DF:D6', 'Connected', ...shown]) {
    expect(screen.getByText(text)).toBeTruthy();
  }
  // A string has to match a whole text, so "IP" finds only a row with exactly that title.
  for (const text of hidden) expect(screen.queryByText(text)).toBeNull();
});
