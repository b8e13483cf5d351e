import { ScrollView, StyleSheet } from 'react-native';
import { Provider } from 'react-redux';
import { overlays } from '@/handles/overlays';
import { Body } from '@/ui/bodies';
import { DeviceRGBW, Overlay } from '..';
import * as cards from '../scenes/sceneCards';
import { cardsStore } from './cardsStore';

const { Scene, SceneCustom, ...kinds } = cards;
const modes = { Control: { isControl: true }, Edit: {}, Select: { selectMode: true, isSelect: true } };
const onControl = (value: unknown) => console.log('onControl', JSON.stringify(value));

/** Shows the cards that no screen uses. */
export const LegacyPage = () => (
  <Provider store={cardsStore}>
    <Body>
      <ScrollView contentContainerStyle={styles.sheet}>
        {Object.entries(modes).flatMap(([name, mode]) =>
          Object.entries(kinds).map(([kind, Card]) => (
            <Card
              key={`${name} ${kind}`}
              {...mode}
              width={88}
              iconName={/OnOff|Sensor/.test(kind) ? 'info' : undefined}
              deviceName={`${name} ${kind}`}
              onControl={onControl}
            />
          )),
        )}
        <DeviceRGBW
          width={88}
          deviceName="RGBW"
          states={{ OnOff: { on: true }, ColorSpectrum: { value: 'ff:00:00:80' } }}
          onControl={onControl}
        />
      </ScrollView>
    </Body>
    <Overlay ref={(handle) => void Object.assign(overlays, { overlay: handle })} />
  </Provider>
);

const styles = StyleSheet.create({ sheet: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 8 } });
