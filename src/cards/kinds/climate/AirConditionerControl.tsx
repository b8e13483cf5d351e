import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DEVICE_TRAIT, getMaxMinTempIrDaikin, TEMP_DAIKIN } from '@/devices';
import type { DeviceCommand, States } from '@/store/types';
import { deviceStrings } from '@/strings';
import { IrRoundButton } from '@/ui/buttons';
import { useStableHandlers } from '@/ui/press/useStableHandlers';
import { ValueSlider } from '@/ui/sliders';
import { common } from '@/ui/theme';
import { usePendingChoice } from '../../control/usePendingChoice';
import { PulsingView } from '../../tile/PulsingView';
import { AirConditionerStatus } from './AirConditionerStatus';
import { CLIMATE_WIDTH, findAcMode, readAirConditioner } from './airConditioner';
import type { ClimateControlProps } from './ClimateCard';
import { useAirConditionerChoices } from './useAirConditionerChoices';

const { OnOff, TemperatureControl, TemperatureSetting, Speed, Swing } = DEVICE_TRAIT;
const palette = common();
const MODES_WITH_TEMPERATURE = ['Auto', 'Heat', 'Cool'];

/** Panel with the controls of an air conditioner. */
export function AirConditionerControl({
  device,
  states,
  isOffline,
  isWaiting,
  onControl,
}: ClimateControlProps) {
  const { chooseMode, chooseSpeed, chooseSwing, sheet } = useAirConditionerChoices(device);
  const [pending, setPending] = usePendingChoice<States>(states, isWaiting);
  const currentStates = { ...states, ...pending };
  const [draggedTemp, setDraggedTemp] = useState<number>();
  const settings = readAirConditioner(currentStates);
  const shown = { ...settings, temp: draggedTemp ?? settings.temp };

  const send = (command: string, params: DeviceCommand['params']) => {
    setPending({ ...pending, [command]: params });
    onControl({ command, params });
  };
  // The sheet calls `changeSetting` only after it has closed, when the device's state may have changed. A stable
  // handler reads the latest state.
  const { changeSetting } = useStableHandlers({
    changeSetting(command: string, field: string, value: number) {
      if (value !== currentStates[command]?.[field]) send(command, { [field]: value });
    },
  });

  const { min = TEMP_DAIKIN.min, max = TEMP_DAIKIN.max } = getMaxMinTempIrDaikin(device);
  // A device that reports no mode has only one mode, in which the temperature can be set.
  const canSetTemp =
    shown.stateOn &&
    (shown.mode === undefined || MODES_WITH_TEMPERATURE.includes(findAcMode(shown.mode)?.name ?? ''));
  const settingButtonProps = {
    isActive: shown.stateOn,
    disable: !shown.stateOn,
    containerStyle: styles.button,
  };

  const status = <AirConditionerStatus {...shown} offline={isOffline} />;
  return (
    <View style={styles.panel}>
      {isWaiting ? <PulsingView>{status}</PulsingView> : status}
      <View style={[styles.temperature, !canSetTemp && styles.dimmed]}>
        <Text style={styles.text}>{deviceStrings.temp}</Text>
        <ValueSlider
          label={deviceStrings.temp}
          value={Number(shown.temp ?? min)}
          valueText={shown.temp === undefined ? '--' : `${shown.temp}˚C`}
          min={Number(min)}
          max={Number(max)}
          step={0.5}
          disabled={!canSetTemp}
          onValueChange={setDraggedTemp}
          onSlidingCancel={() => setDraggedTemp(undefined)}
          onSlidingComplete={(temperatureControl) => {
            setDraggedTemp(undefined);
            send(TemperatureControl, { temperatureControl });
          }}
        />
      </View>
      <View style={styles.buttons}>
        <IrRoundButton
          iconName="icon-ir-fan-power"
          accessibilityLabel={deviceStrings.onOff}
          aria-checked={shown.stateOn}
          isActive
          containerStyle={styles.button}
          onPress={() => send(OnOff, { on: !shown.stateOn })}
        />
        <IrRoundButton
          {...settingButtonProps}
          iconName="icon-ir-fan-swing"
          accessibilityLabel={deviceStrings.swing}
          onPress={() => chooseSwing((swing) => changeSetting(Swing, 'swing', swing))}
        />
        <IrRoundButton
          {...settingButtonProps}
          iconName="icon-ir-ac-cool"
          accessibilityLabel={deviceStrings.modeIr}
          onPress={() => chooseMode((mode) => changeSetting(TemperatureSetting, 'temperatureSetting', mode))}
        />
        <IrRoundButton
          {...settingButtonProps}
          iconName="ic-zw-fan"
          accessibilityLabel={deviceStrings.fanSpeed}
          onPress={() => chooseSpeed((speed) => changeSetting(Speed, 'speed', speed))}
        />
      </View>
      {sheet}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { alignItems: 'center', pointerEvents: 'box-none' },
  temperature: { width: CLIMATE_WIDTH, marginTop: 12 },
  dimmed: { opacity: 0.4 },
  text: { fontSize: palette.FONT_SIZE_CONTENT, color: palette.COLOR_TEXT_NORMAL },
  buttons: { width: 2 * (85 + 48), flexDirection: 'row', flexWrap: 'wrap', pointerEvents: 'box-none' },
  button: { margin: 24 },
});
