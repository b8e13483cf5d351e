import { StyleSheet, View } from 'react-native';
import {
  airConditionerText,
  DEVICE_TRAIT,
  getMaxMinTempIrDaikin,
  getStatesFromExecution,
  TEMP_DAIKIN,
} from '@/devices';
import type { DeviceCommand } from '@/store/types';
import { deviceStrings } from '@/strings';
import { Row } from '@/ui/rows';
import { ValueSlider } from '@/ui/sliders';
import { common } from '@/ui/theme';
import { findAcFanSpeed, findAcMode, findAcSwing } from '../kinds/climate/airConditioner';
import { useAirConditionerChoices } from '../kinds/climate/useAirConditionerChoices';
import type { StepEditorProps } from '../StateEditorProps';
import { EditorColumn } from './EditorColumn';

const { OnOff, TemperatureControl, TemperatureSetting, Speed, Swing } = DEVICE_TRAIT;
const palette = common();
const MODES_WITH_TEMPERATURE = ['Heat', 'Cool'];

const off: DeviceCommand[] = [{ command: OnOff, params: { on: false } }];
const on: DeviceCommand[] = [
  { command: OnOff, params: { on: true } },
  { command: TemperatureControl, params: { temperatureControl: 24 } },
  { command: TemperatureSetting, params: { temperatureSetting: 3 } },
  { command: Speed, params: { speed: 4 } },
  { command: Swing, params: { swing: 4 } },
];

/** Editor for an air conditioner's action: off, or on with all its settings. */
export function StatusAirConditioner({ device, onChange }: StepEditorProps) {
  const steps = [device.execution].flat().filter((step) => !!step);
  const { chooseMode, chooseSpeed, chooseSwing, sheet } = useAirConditionerChoices(device);

  const read = (command: string, field: string) =>
    steps.findLast((step) => step.command === command)?.params?.[field];
  /** Changes a command, or adds it if it is missing: other apps may have stored only some of the settings. */
  const write = (command: string, params: DeviceCommand['params']) =>
    onChange(
      steps.some((step) => step.command === command)
        ? steps.map((step) => (step.command === command ? { ...step, params } : step))
        : [...steps, { command, params }],
    );

  // An execution that only changes a setting also switches the device on.
  const isOn = !!getStatesFromExecution(device, steps)?.OnOff?.on;
  const onOrOff = isOn ? deviceStrings.on : deviceStrings.off;
  const mode = findAcMode(read(TemperatureSetting, 'temperatureSetting'));
  const speed = findAcFanSpeed(read(Speed, 'speed'));
  const swing = findAcSwing(read(Swing, 'swing'));
  const told = read(TemperatureControl, 'temperatureControl');
  const temperature = Number(told) || TEMP_DAIKIN.min;
  // Without a mode in the execution, the device keeps its current mode.
  const hasTemperature = mode ? MODES_WITH_TEMPERATURE.includes(mode.name) : told !== undefined;
  const { min = TEMP_DAIKIN.min, max = TEMP_DAIKIN.max } = getMaxMinTempIrDaikin(device);

  return (
    <EditorColumn>
      <Row
        borderRadius
        leftTitle={deviceStrings.onOff}
        rightTitle={steps.length > 0 ? onOrOff : undefined}
        isActive={isOn}
        onPress={() => onChange(isOn ? off : on)}
      />
      {isOn && (
        <>
          <Row
            borderRadius
            leftTitle={deviceStrings.modeIr}
            rightTitle={mode && airConditionerText(mode.name)}
            onPress={() =>
              chooseMode((temperatureSetting) => write(TemperatureSetting, { temperatureSetting }))
            }
          />
          <View style={styles.block}>
            {hasTemperature && (
              <View style={styles.temperature}>
                <Row
                  backgroundColor="transparent"
                  leftTitle={deviceStrings.temp}
                  rightTitle={told === undefined ? undefined : String(temperature)}
                />
                <ValueSlider
                  label={deviceStrings.temp}
                  value={temperature}
                  min={Number(min)}
                  max={Number(max)}
                  step={0.5}
                  onValueChange={(temperatureControl) => write(TemperatureControl, { temperatureControl })}
                  style={styles.slider}
                />
              </View>
            )}
            <Row
              leftTitle={deviceStrings.fanSpeed}
              rightTitle={speed && airConditionerText(speed.name)}
              onPress={() => chooseSpeed((speed) => write(Speed, { speed }))}
            />
            <Row
              leftTitle={deviceStrings.swing}
              rightTitle={swing && airConditionerText(swing.name)}
              onPress={() => chooseSwing((swing) => write(Swing, { swing }))}
            />
          </View>
        </>
      )}
      {sheet}
    </EditorColumn>
  );
}

const styles = StyleSheet.create({
  block: { borderRadius: 10, overflow: 'hidden' },
  temperature: { paddingBottom: 8, backgroundColor: palette.CARD_BACKGROUND_COLOR },
  slider: { marginHorizontal: 8 },
});
