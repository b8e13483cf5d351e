import { StyleSheet, View } from 'react-native';
import {
  DEVICE_TRAIT,
  getAirConditionerText,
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

  const readSetting = (command: string, field: string) =>
    steps.findLast((step) => step.command === command)?.params?.[field];
  /** Sets a command's parameters. Adds the command if it is missing, because other apps may not save all commands. */
  const changeSetting = (command: string, params: DeviceCommand['params']) =>
    onChange(
      steps.some((step) => step.command === command)
        ? steps.map((step) => (step.command === command ? { ...step, params } : step))
        : [...steps, { command, params }],
    );

  // A mode, fan speed or temperature also switches the air conditioner on, so an execution with only one of these
  // counts as "on".
  const isOn = !!getStatesFromExecution(device, steps)?.OnOff?.on;
  const powerText = isOn ? deviceStrings.on : deviceStrings.off;
  const mode = findAcMode(readSetting(TemperatureSetting, 'temperatureSetting'));
  const speed = findAcFanSpeed(readSetting(Speed, 'speed'));
  const swing = findAcSwing(readSetting(Swing, 'swing'));
  const storedTemperature = readSetting(TemperatureControl, 'temperatureControl');
  const temperature = Number(storedTemperature) || TEMP_DAIKIN.min;
  // Some modes have no temperature. If the execution sets no mode, the temperature row appears only if the execution
  // sets a temperature.
  const hasTemperature = mode ? MODES_WITH_TEMPERATURE.includes(mode.name) : storedTemperature !== undefined;
  const { min = TEMP_DAIKIN.min, max = TEMP_DAIKIN.max } = getMaxMinTempIrDaikin(device);

  return (
    <EditorColumn>
      <Row
        borderRadius
        leftTitle={deviceStrings.onOff}
        rightTitle={steps.length > 0 ? powerText : undefined}
        isActive={isOn}
        onPress={() => onChange(isOn ? off : on)}
      />
      {isOn && (
        <>
          <Row
            borderRadius
            leftTitle={deviceStrings.modeIr}
            rightTitle={mode && getAirConditionerText(mode.name)}
            onPress={() =>
              chooseMode((temperatureSetting) => changeSetting(TemperatureSetting, { temperatureSetting }))
            }
          />
          <View style={styles.block}>
            {hasTemperature && (
              <View style={styles.temperature}>
                <Row
                  backgroundColor="transparent"
                  leftTitle={deviceStrings.temp}
                  rightTitle={storedTemperature === undefined ? undefined : String(temperature)}
                />
                <ValueSlider
                  label={deviceStrings.temp}
                  value={temperature}
                  min={Number(min)}
                  max={Number(max)}
                  step={0.5}
                  onValueChange={(temperatureControl) =>
                    changeSetting(TemperatureControl, { temperatureControl })
                  }
                />
              </View>
            )}
            <Row
              leftTitle={deviceStrings.fanSpeed}
              rightTitle={speed && getAirConditionerText(speed.name)}
              onPress={() => chooseSpeed((speed) => changeSetting(Speed, { speed }))}
            />
            <Row
              leftTitle={deviceStrings.swing}
              rightTitle={swing && getAirConditionerText(swing.name)}
              onPress={() => chooseSwing((swing) => changeSetting(Swing, { swing }))}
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
});
