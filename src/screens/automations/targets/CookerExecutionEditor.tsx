import type { StepEditorProps } from '@/cards';
import { getCookerRange } from '@/devices';
import type { DeviceCommand } from '@/store/types';
import { deviceStrings } from '@/strings';
import { ChoiceRow, RowGroup, RowLabel } from '@/ui';
import { ValueSlider } from '@/ui/sliders';

const DEFAULT_LEVEL = 1;

const createOffCommands = (): DeviceCommand[] => [{ command: 'OnOff', params: { on: false } }];
const createLevelCommands = (temperatureControl: number): DeviceCommand[] => [
  { command: 'OnOff', params: { on: true } },
  { command: 'TemperatureControl', params: { temperatureControl } },
];

/** Edits the action of a cooker: off, or on at a level. */
export function CookerExecutionEditor({ device, onChange }: StepEditorProps) {
  const steps = device.execution ? [device.execution].flat() : [];
  const getParams = (name: string) => steps.find(({ command }) => command === name)?.params;
  const isOn = !!getParams('OnOff')?.on;
  const level = getParams('TemperatureControl')?.temperatureControl;
  const { min, max } = getCookerRange(device);
  return (
    <>
      <RowLabel leftTitle={deviceStrings.execution} />
      <RowGroup>
        <ChoiceRow
          leftTitle={deviceStrings.on}
          isActive={isOn}
          onPress={() => onChange(createLevelCommands(DEFAULT_LEVEL))}
        />
        <ChoiceRow
          leftTitle={deviceStrings.off}
          isActive={steps.length > 0 && !isOn}
          onPress={() => onChange(createOffCommands())}
        />
      </RowGroup>
      {isOn && level !== undefined && (
        <>
          <RowLabel leftTitle={`${deviceStrings.levelTitle} ${level}`} />
          <ValueSlider
            label={deviceStrings.levelTitle}
            value={Number(level)}
            min={min}
            max={max}
            onValueChange={(chosen) => onChange(createLevelCommands(chosen))}
          />
        </>
      )}
    </>
  );
}
