/*
 * Shows the hubs held in the store and requests them from the connection if there were none at
 * first render. The request's result is not read here, so new rows can appear only through the
 * selector. A tap hands the whole hub record to the next screen.
 */
import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { connection } from '@/connection';
import { navigation } from '@/handles/navigation';
import { useAppSelector } from '@/store/hooks';
import { getListHcSelector } from '@/store/selectors/deviceSelectors';
import { deviceStrings } from '@/strings';
import { EngineerPage } from '../kit/EngineerPage';
import { ListRow } from '../kit/ListRow';

/** Lists the home's hubs. A tap on a hub opens its radio networks. */
export function EngineerHcList() {
  const hubs = useAppSelector(getListHcSelector);
  // State keeps the answer of the first render. If the list later grows from 0 to 2 hubs, wasEmpty
  // stays true, so the effect does not run again.
  const [wasEmpty] = useState(hubs.length === 0);
  useEffect(() => {
    if (wasEmpty) connection.getHcs().catch(() => {});
  }, [wasEmpty]);
  // A hub without an IP address uses its MAC address as the title, and then has no second line, so
  // the address isn't shown twice.
  return (
    <EngineerPage title={deviceStrings.listHC}>
      <ScrollView>
        {hubs.map((hc) => (
          <ListRow
            key={hc.mac}
            title={hc.ip || hc.mac}
            detail={hc.ip && hc.mac}
            value={hc.totalDevices}
            hasArrow
            onPress={() => navigation.open('configListHcChooseTypeConnect', { hc })}
          />
        ))}
      </ScrollView>
    </EngineerPage>
  );
}
