import { type ComponentType, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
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

export interface DeviceStateEditorHandle {
  /** What the device will be told. Only for devices whose editor chooses steps; the others report their states. */
  getExecution(): Execution | '' | undefined;
}

export interface StepEditorProps {
  ref?: Ref<DeviceStateEditorHandle>;
  device: OutputAction;
  /** A schedule has a heading of its own over the editor. */
  isSchedule?: boolean;
  onPan?: (active: boolean) => void;
}

interface DeviceStateEditorProps extends StepEditorProps {
  /** Gets all target states after each change. */
  onChangeVal?: (states: States) => void;
}

const stepEditors: { [Name in StepEditorName]: ComponentType<StepEditorProps> } = {
  CookerExecutionEditor,
  IrV1CommandSelect,
  IrV2CommandSelect,
  StatusAirConditioner,
  StatusSpeaker,
};

/** Whatever sets the target of a device, by its kind. It starts with what the device holds when it opens. */
export function DeviceStateEditor({ ref, device, isSchedule, onChangeVal, onPan }: DeviceStateEditorProps) {
  const steps = useRef<DeviceStateEditorHandle>(null);
  // An editor may read a stored action in a simpler way than it was written. What nobody touched stays as it came.
  const untouched = useRef<string>(undefined);
  useEffect(() => {
    untouched.current = JSON.stringify(steps.current?.getExecution());
  }, []);
  useImperativeHandle(ref, () => ({
    getExecution() {
      const execution = steps.current?.getExecution();
      return device.execution && JSON.stringify(execution) === untouched.current
        ? device.execution
        : execution;
    },
  }));
  const [states, setStates] = useState(device.states);

  const stepEditor = chooseStepEditor(device);
  if (stepEditor) {
    const StepEditor = stepEditors[stepEditor];
    return <StepEditor ref={steps} {...{ device, isSchedule, onPan }} />;
  }
  const StateEditor = getComponentStatusDevice(device);
  const main = device.traits?.find(({ is_main }) => is_main);
  const range = main?.name === 'Brightness' ? main : undefined;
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
        minLevel={range?.min ?? 0}
        maxLevel={range?.max ?? 100}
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
