/*
 * Shows one metering screen, selected by name, inside the Redux provider. Loading the module also
 * replaces the statistics request on the shared connection object, so the request that
 * MeteringHome sends on mounting gets the local answer.
 */
import { Provider } from 'react-redux';
import { connection } from '@/connection';
import { galleryOptions } from '@/ui/gallery/galleryOptions';
import { galleryStore } from '@/ui/gallery/galleryStore';
import { AddSolution } from '../AddSolution';
import { GasConsumption, WaterConsumption } from '../Consumption';
import { LocatorMap } from '../LocatorMap';
import { MeteringHome } from '../MeteringHome';
import { PersonLocator } from '../PersonLocator';

// The development page has no cloud to connect to.
connection.getStatisticData = async () => ({ success: false });

const screens: Record<string, () => React.JSX.Element> = {
  AddSolution,
  GasConsumption,
  WaterConsumption,
  PersonLocator,
  LocatorMap: () => <LocatorMap />,
};

export function MeteringPage() {
  // A section that matches no key shows MeteringHome, which is why that screen has no entry in the
  // table.
  const Screen = screens[galleryOptions.section] ?? MeteringHome;
  return (
    <Provider store={galleryStore}>
      <Screen />
    </Provider>
  );
}
