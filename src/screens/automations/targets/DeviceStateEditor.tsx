import { type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StepEditorProps } from '@/cards';
import { StatusAirConditioner } from '@/cards/editors/StatusAirConditioner';
import { StatusSpeaker } from '@/cards/editors/StatusSpeaker';
import { getComponentStatusDevice } from '@/cards/getComponentStatusDevice';
import {
  chooseStepEditor,
  getArrayStatusDevice,
  getDefaultIconDevice,
  getNumberOffSpeed,
  getStatusDeviceFromVal,
  type StepEditorName,
} from '@/devices';
import type { OutputAction } from '@/store/automations/outputActions';
import type { Execution, States } from '@/store/types';
import { deviceStrings } from '@/strings';
import { CookerExecutionEditor } from './CookerExecutionEditor';
import { IrV1CommandSelect } from './IrV1CommandSelect';
import { IrV2CommandSelect } from './IrV2CommandSelect';

interface DeviceStateEditorProps extends Pick<StepEditorProps, 'isSchedule'> {
  device: OutputAction;
  /** Called with all target states after each change. */
  onChangeVal?: (states: States) => void;
  /** Called after each change for devices whose editor chooses commands instead of states. */
  onChangeExecution?: (execution: Execution) => void;
  onPan?: (active: boolean) => void;
}

const stepEditors: { [Name in StepEditorName]: ComponentType<StepEditorProps> } = {
  CookerExecutionEditor,
  IrV1CommandSelect,
  IrV2CommandSelect,
  StatusAirConditioner,
  StatusSpeaker,
};

/** Renders the editor that fits the kind of device. Ignores later changes of `device.states`. */
export function DeviceStateEditor({
  device,
  isSchedule,
  onChangeVal,
  onChangeExecution,
  onPan,
}: DeviceStateEditorProps) {
  const [states, setStates] = useState(device.states);

  const stepEditor = chooseStepEditor(device);
  if (stepEditor) {
    const StepEditor = stepEditors[stepEditor];
    return (
      <StepEditor
        device={device}
        isSchedule={isSchedule}
        onChange={(execution) => onChangeExecution?.(execution)}
      />
    );
  }
  const StateEditor = getComponentStatusDevice(device);
  const main = device.traits?.find(({ is_main }) => is_main);
  const isPercentage = device.traits?.some(({ name }) => name === 'Battery' || name === 'Humidity');
  return (
    <View style={styles.middle}>
      <StateEditor
        device={device}
        states={states}
        statusTitle={getStatusDeviceFromVal(device, states)}
        iconName={getDefaultIconDevice(device, states)}
        arrayStatus={getArrayStatusDevice(device)}
        levelTitle={deviceStrings.levelTitle}
        inputTitle={deviceStrings.inputTitle}
        minLevel={Number(main?.min ?? 0)}
        maxLevel={Number(main?.max ?? 100)}
        maxLengthInput={device.type === 'SENSOR' && isPercentage ? 3 : 4}
        numberOffSpeed={getNumberOffSpeed(device)}
        onChange={(changed) => {
          onChangeVal?.(changed);
          setStates(changed);
        }}
        onPan={onPan}
      />
    </View>
  );
}

const styles = StyleSheet.create({ middle: { alignItems: 'center' } });
