import { StyleSheet, Text, View } from 'react-native';
import { DEVICE_TRAIT, getCookerRange } from '@/devices';
import { deviceStrings } from '@/strings';
import { IrRoundButton } from '@/ui/buttons';
import { Icon } from '@/ui/Icon';
import { ValueSlider } from '@/ui/sliders';
import { common } from '@/ui/theme';
import { usePendingChoice } from '../../control/usePendingChoice';
import { CLIMATE_WIDTH } from './airConditioner';
import type { ClimateControlProps } from './ClimateCard';

const { OnOff, Temperature, TemperatureControl } = DEVICE_TRAIT;
const palette = common();

/** Panel with a cooker's heat level and its buttons for on and off. */
export function CookerControl({ device, states, isWaiting, onControl }: ClimateControlProps) {
  const reported = states?.[TemperatureControl];
  // Not every cooker reports its heat level. Without a report, the slider keeps the level that the user chose.
  const [chosen, setChosen] = usePendingChoice<number>(reported && states, !!reported && isWaiting);
  const level = chosen ?? Math.trunc(Number(reported?.temperatureControl ?? 1));
  const { min, max } = getCookerRange(device);
  const temperature = states?.[Temperature]?.temperature;
  const isOn = !!states?.[OnOff]?.on;
  const title = `${deviceStrings.levelTitle} ${level}`;
  const switchTo = (on: boolean) => onControl({ command: OnOff, params: { on } });

  return (
    <View style={styles.panel}>
      <View style={styles.line}>
        <Icon name="icon-ir-ac-heat" size={44} color="white" />
        <Text style={styles.temperature}>
          {isOn && temperature !== undefined ? `${temperature}˚C` : '--'}
        </Text>
      </View>
      <View style={[styles.line, styles.level]}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <ValueSlider
          label={deviceStrings.levelTitle}
          value={level}
          min={min}
          max={max}
          onValueChange={(draggedLevel) => setChosen(draggedLevel, false)}
          onSlidingComplete={(temperatureControl) => {
            setChosen(temperatureControl);
            onControl({ command: TemperatureControl, params: { temperatureControl } });
          }}
          onSlidingCancel={() => setChosen(undefined)}
          style={styles.slider}
        />
      </View>
      <View style={styles.buttons}>
        <IrRoundButton isActive buttonTitle={deviceStrings.off} onPress={() => switchTo(false)} />
        <IrRoundButton isActive buttonTitle={deviceStrings.on} onPress={() => switchTo(true)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { width: CLIMATE_WIDTH, pointerEvents: 'box-none' },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  level: { marginTop: 24 },
  temperature: { fontSize: 56, fontWeight: 'bold', color: palette.COLOR_TEXT_NORMAL },
  title: { minWidth: 64, fontSize: 18, fontWeight: 'bold', color: palette.COLOR_TEXT_NORMAL },
  slider: { flex: 1 },
  buttons: { margin: 32, flexDirection: 'row', justifyContent: 'space-between', pointerEvents: 'box-none' },
});
