import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import {
  getArrayStatusDevice,
  getDefaultIconDevice,
  getDefaultValueDevice,
  getStatusDeviceFromVal,
} from '@/devices';
import type { Execution } from '@/store/types';
import { Body } from '@/ui/bodies';
import { isTablet, tabbarHeightContain } from '@/ui/layout';
import { screenSize } from '@/ui/screenSize';
import { getComponentStatusDevice } from '..';
import { StatusAirConditioner } from '../editors/StatusAirConditioner';
import { StatusSpeaker } from '../editors/StatusSpeaker';
import { cardsStore } from './cardsStore';

const widthContent = isTablet ? (screenSize.width - tabbarHeightContain) / 2 : screenSize.width;

/** Shows a state editor. `kind` is a device type and the name of its main trait, separated by a comma. */
export function EditorPage({ kind }: { kind: string }) {
  const [type, trait] = kind.split(',');
  const device = { devid: 'device', type, traits: [{ name: trait, is_main: true }] };
  const [states, setStates] = useState(getDefaultValueDevice(device));
  const [execution, setExecution] = useState<Execution>();
  const stepEditorProps = { device: { ...device, execution }, onChange: setExecution };
  const StateEditor = getComponentStatusDevice(device);
  return (
    <Provider store={cardsStore}>
      <Body>
        <ScrollView contentContainerStyle={styles.page}>
          {type === 'DAIKIN' && <StatusAirConditioner {...stepEditorProps} />}
          {type === 'SPEAKER' && <StatusSpeaker {...stepEditorProps} />}
          <View style={styles.middle}>
            <StateEditor
              device={device}
              states={states}
              statusTitle={getStatusDeviceFromVal(device, states)}
              iconName={getDefaultIconDevice(device, states)}
              arrayStatus={getArrayStatusDevice(device)}
              levelTitle="Level"
              onChange={(changed) => {
                console.log('onChange', JSON.stringify(changed));
                setStates(changed);
              }}
            />
          </View>
        </ScrollView>
      </Body>
    </Provider>
  );
}

const styles = StyleSheet.create({
  page: { width: widthContent, padding: 16 },
  middle: { alignItems: 'center' },
});
