import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Provider } from 'react-redux';
import { initialStatuses, roomDevices } from '@/demo/seed/devices';
import { getActiveStatusDevice, getDefaultIconDevice, getStatusDeviceFromVal } from '@/devices';
import { overlays } from '@/handles/overlays';
import { getPinCode } from '@/store/selectors/homeConfigSelectors';
import type { DeviceCommand, DeviceRecord, States } from '@/store/types';
import { Alert } from '@/ui';
import { Body } from '@/ui/bodies';
import { isTablet } from '@/ui/layout';
import { windowSize } from '@/ui/screenSize';
import { DeviceCamera, type DeviceCardProps, getComponentDevice, MoreMenu, Overlay } from '..';
import { cardsStore } from './cardsStore';

const MARGIN = 8;
const REPORT_DELAY_MS = 400;
const width = isTablet ? 150 : (windowSize.width - 8 * MARGIN) / 3;

const createSwitch = (name: string): DeviceRecord => ({
  devid: name,
  name,
  type: 'SWITCH',
  traits: [{ name: 'OnOff', is_main: true }],
});
const off = { OnOff: { on: false } };

const examples: { device: DeviceRecord; states?: States; card?: DeviceCardProps }[] = [
  { device: createSwitch('Switch'), states: off },
  { device: createSwitch('Offline'), states: off, card: { isOffline: true } },
  { device: createSwitch('Without states') },
  { device: createSwitch('PIN 1234'), states: off, card: { isProtectedDevice: true } },
  { device: createSwitch('Waiting'), states: off, card: { renderLoading: true, loading: true } },
  { device: createSwitch('A name that is far too long for a tile'), states: off },
  { device: { devid: 'remote', name: 'Remote', type: 'IR' }, states: {} },
  { device: { devid: 'speaker', name: 'Speaker', type: 'SPEAKER' }, states: {} },
  { device: { devid: 'voice', name: 'Voice speaker', type: 'TESSO', is_connect: 1 } },
  {
    device: {
      devid: 'air',
      name: 'Air conditioner',
      type: 'DAIKIN',
      traits: [{ name: 'OnOff', is_main: true }],
    },
    states: {
      OnOff: { on: true },
      TemperatureControl: { temperatureControl: 24.5 },
      TemperatureSetting: { temperatureSetting: 3 },
      Speed: { speed: 1 },
    },
  },
  // One device of each kind in the demo home.
  ...[...new Map(roomDevices.map((device) => [`${device.type} ${device.iconkey}`, device])).values()].map(
    (device) => ({ device, states: initialStatuses[device.devid]?.states }),
  ),
];

const createLogger = (name: string) => (value?: unknown) => console.log(name, value);

/** Card with a simulated device, which reports each command after a short delay. */
function Example({ device, states: initialStates, card }: (typeof examples)[number]) {
  const [states, setStates] = useState(initialStates);
  const applyCommand = ({ command, params }: DeviceCommand) =>
    setStates((before) => ({ ...before, [command]: { ...before?.[command], ...params } }));
  const Card = getComponentDevice(device);
  return (
    <Card
      device={device}
      states={states}
      width={width}
      style={styles.tile}
      isActive={getActiveStatusDevice(device, states)}
      iconName={getDefaultIconDevice(device, states)}
      deviceName={`${device.name}\nLiving room`}
      statusTitle={getStatusDeviceFromVal(device, states)}
      renderLoading={device.type === 'DOORLOCK'}
      currentPinCode={getPinCode(cardsStore.getState())}
      onControl={(command) => {
        createLogger('onControl')(command);
        if (command) setTimeout(() => applyCommand(command as DeviceCommand), REPORT_DELAY_MS);
      }}
      onRefreshState={createLogger('onRefreshState')}
      onDeviceWakeup={createLogger('onDeviceWakeup')}
      onSelectSchedule={createLogger('onSelectSchedule')}
      onSelectHistory={createLogger('onSelectHistory')}
      onSelectInfo={createLogger('onSelectInfo')}
      {...card}
    />
  );
}

export const CardsPage = () => (
  <Provider store={cardsStore}>
    <Body>
      <ScrollView contentContainerStyle={styles.sheet}>
        {examples.map((example) => (
          <Example key={example.device.devid} {...example} />
        ))}
        <DeviceCamera
          width={width}
          rightTitle=" "
          styleContainer={styles.tile}
          onPress={createLogger('onPress')}
        />
      </ScrollView>
    </Body>
    <Overlay ref={(handle) => void Object.assign(overlays, { overlay: handle })} />
    <MoreMenu ref={(handle) => void Object.assign(overlays, { moreMenu: handle })} />
    <Alert ref={(handle) => void Object.assign(overlays, { LearnIr: handle })} />
  </Provider>
);

const styles = StyleSheet.create({
  sheet: { flexDirection: 'row', flexWrap: 'wrap', padding: MARGIN },
  tile: { margin: MARGIN },
});
