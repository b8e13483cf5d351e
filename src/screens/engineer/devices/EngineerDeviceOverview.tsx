/*
 * Shows how many hubs and devices the home's configuration holds, each count in a row that opens
 * the matching list.
 */
import { navigation } from '@/handles/navigation';
import { useAppSelector } from '@/store/hooks';
import { deviceStrings } from '@/strings';
import { EngineerPage } from '../kit/EngineerPage';
import { ListRow } from '../kit/ListRow';

export function EngineerDeviceOverview() {
  // Selecting the length instead of the array means that a store change renders the page again
  // only if a number differs.
  const hubs = useAppSelector(({ homeConfig }) => homeConfig.hcs.length);
  const devices = useAppSelector(({ homeConfig }) => homeConfig.devices.length);
  return (
    <EngineerPage title={deviceStrings.configDevices}>
      <ListRow
        title={deviceStrings.listHC}
        value={hubs}
        hasArrow
        onPress={() => navigation.open('configListHC')}
      />
      <ListRow
        title={deviceStrings.listDevices}
        value={devices}
        hasArrow
        onPress={() => navigation.open('configListDevices')}
      />
    </EngineerPage>
  );
}
