import { ScrollView, StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { Body } from '@/ui/bodies';
import { IrRoundButton } from '@/ui/buttons';
import { DeviceFan } from '..';
import { StatusCurtain } from '../editors/StatusCurtain';
import { ColorControlPanel } from '../kinds/colour/ColorControlPanel';
import { ColorRgbwControlPanel } from '../kinds/colour/ColorRgbwControlPanel';
import { CurtainControlPanel } from '../kinds/curtain/CurtainControlPanel';
import { DimmerControlPanel } from '../kinds/dimmer/DimmerControlPanel';
import { FanControlPanel } from '../kinds/fan/FanControlPanel';
import { LegacyColorPanel } from '../legacy/LegacyColorPanel';
import { LegacyCurtainPanel } from '../legacy/LegacyCurtainPanel';
import { LegacyDeviceFan } from '../legacy/LegacyDeviceFan';
import { LegacyDimmerPanel } from '../legacy/LegacyDimmerPanel';
import { LegacyFanSpeedPanel } from '../legacy/LegacyFanSpeedPanel';
import { DeviceTile } from '../tile/DeviceTile';
import { cardsStore } from './cardsStore';

const column = { height: 200, borderRadius: 16, backgroundActive: 'gold', backgroundInactive: 'teal' };
const narrow = { ...column, width: 90, colorIndicator: 'tomato' };
const tile = {
  backgroundColorActive: 'gold',
  backgroundColorInactive: 'teal',
  iconColorActive: 'navy',
  iconColorInactive: 'white',
  titleColorActive: 'maroon',
  titleColorInactive: 'silver',
};
const runningFan = { OnOff: { on: true }, Speed: { speed: 2 } };
const createLogger = (name: string) => (value?: unknown) => console.log(name, JSON.stringify(value));

/** Test page for the style props of panels, editors and tiles that no screen of the app uses. */
export const StylePropsPage = () => (
  <Provider store={cardsStore}>
    <Body>
      <ScrollView contentContainerStyle={styles.sheet}>
        <FanControlPanel
          {...column}
          states={runningFan}
          routeDuration={8000}
          onChange={createLogger('fan')}
        />
        <CurtainControlPanel {...column} showHeader={false} onChange={createLogger('curtain')} />
        <DimmerControlPanel
          backgroundActive="gold"
          colorIndicator="tomato"
          loading
          step={25}
          onlyEventWhenStop
          onChange={createLogger('dimmer')}
          onSwiperComplete={createLogger('dimmer, at the end')}
        />
        <ColorControlPanel circleRadius={300} onChangColor={createLogger('colour')} />
        <ColorRgbwControlPanel circleRadius={300} onChangColor={createLogger('colour and white')} />
        <LegacyFanSpeedPanel
          {...narrow}
          val={{ level: '2' }}
          numberOffSpeed={4}
          routeDuration={8000}
          iconName="toys"
          statusTitle="Older fan"
          onChange={createLogger('older fan')}
        />
        <LegacyCurtainPanel {...narrow} loading val={{ level: '3' }} statusTitle="Older curtain" />
        <LegacyDimmerPanel
          {...narrow}
          states={{ OnOff: { on: true }, Brightness: { brightness: 50 } }}
          step={25}
          iconName="highlight"
          statusTitle="Older dimmer"
          onChange={createLogger('older dimmer')}
        />
        <LegacyColorPanel
          circleRadius={300}
          val={{ rgb: 'ff:00:00' }}
          statusTitle="Older light"
          onChangColor={createLogger('older light')}
        />
        <LegacyDeviceFan {...tile} deviceName="On" val={{ level: '1' }} />
        <LegacyDeviceFan {...tile} deviceName="Off" val={{ level: '0' }} />
        <LegacyDeviceFan {...tile} deviceName="Chosen" selectMode isSelect />
        <DeviceFan {...tile} deviceName="Fan" states={runningFan} routeDuration={8000} />
        <View style={{ width: 108, height: 108 }}>
          <DeviceTile
            deviceName="Lamp"
            roomName="Kitchen"
            iconName="highlight"
            iconColor="gold"
            backgroundColor="teal"
            titleColor="gold"
            stylesBottom={{ alignItems: 'center' }}
          />
        </View>
        <IrRoundButton
          isActive
          iconName="icon-ir-fan-power"
          iconColorActive="gold"
          iconStyle={{ opacity: 0.6 }}
          title="Power"
          titleColorActive="gold"
          titleStyle={{ fontStyle: 'italic' }}
          backgroundColor="teal"
          blurView
          buttonStyle={{ borderRadius: 16 }}
        />
        <IrRoundButton isActive hasBackground={false} buttonTitle="OK" />
        <StatusCurtain
          device={{ type: 'CURTAIN' }}
          states={{ Level: { level: 33 } }}
          widthContent={300}
          width={200}
          numberLevel={4}
        />
      </ScrollView>
    </Body>
  </Provider>
);

const styles = StyleSheet.create({ sheet: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, padding: 16 } });
