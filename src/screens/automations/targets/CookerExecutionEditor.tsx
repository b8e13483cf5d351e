import { useImperativeHandle, useState } from 'react';
import { getCookerRange } from '@/devices';
import type { DeviceCommand } from '@/store/types';
import { deviceStrings } from '@/strings';
import { ChoiceRow, RowBlock, RowLabel } from '@/ui';
import { ValueSlider } from '@/ui/sliders';
import type { StepEditorProps } from './DeviceStateEditor';

const FIRST_LEVEL = 1;

const off = (): DeviceCommand[] => [{ command: 'OnOff', params: { on: false } }];
const onAt = (temperatureControl: number): DeviceCommand[] => [
  { command: 'OnOff', params: { on: true } },
  { command: 'TemperatureControl', params: { temperatureControl } },
];

/** A cooker is switched off, or on at a level. */
export function CookerExecutionEditor({ ref, device }: StepEditorProps) {
  const [execution, setExecution] = useState(device.execution || off());
  useImperativeHandle(ref, () => ({ getExecution: () => execution }), [execution]);

  const paramsOf = (name: string) => [execution].flat().find(({ command }) => command === name)?.params;
  const isOn = !!paramsOf('OnOff')?.on;
  const level = paramsOf('TemperatureControl')?.temperatureControl;
  const { min, max } = getCookerRange(device);
  return (
    <>
      <RowLabel leftTitle={deviceStrings.execution} />
      <RowBlock>
        <ChoiceRow
          leftTitle={deviceStrings.on}
          isActive={isOn}
          onPress={() => setExecution(onAt(FIRST_LEVEL))}
        />
        <ChoiceRow leftTitle={deviceStrings.off} isActive={!isOn} onPress={() => setExecution(off())} />
      </RowBlock>
      {isOn && level !== undefined && (
        <>
          <RowLabel leftTitle={`${deviceStrings.levelTitle} ${level}`} />
          <ValueSlider
            label={deviceStrings.levelTitle}
            value={Number(level)}
            min={min}
            max={max}
            onValueChange={(chosen) => setExecution(onAt(chosen))}
          />
        </>
      )}
    </>
  );
}
