import type { StepEditorProps } from '@/cards';
import type { DeviceCommand, Id } from '@/store/types';
import { deviceStrings } from '@/strings';
import { ChoiceRow, RowGroup, RowLabel } from '@/ui';
import { describeLearnedCommand, getLearnedCommands } from './learnedCommands';

const createCommand = (irActive: Id): DeviceCommand => ({ command: 'IrActive', params: { irActive } });

/** Picker for one of the commands that a remote has learned. */
export function IrV1CommandSelect({ device, isSchedule, onChange }: StepEditorProps) {
  const chosen = (device.execution as DeviceCommand | undefined)?.params?.irActive;
  return (
    <>
      {!isSchedule && <RowLabel leftTitle={deviceStrings.selectCommand} />}
      <RowGroup>
        {getLearnedCommands(device).map((command, index) => {
          const { icon, title } = describeLearnedCommand(device, command);
          return (
            <ChoiceRow
              // biome-ignore lint/suspicious/noArrayIndexKey: the list of commands doesn't change here
              key={index}
              leftIconName={icon}
              leftTitle={title}
              isActive={!!chosen && String(chosen) === String(command.commandId)}
              onPress={() => onChange(createCommand(command.commandId))}
            />
          );
        })}
      </RowGroup>
    </>
  );
}
