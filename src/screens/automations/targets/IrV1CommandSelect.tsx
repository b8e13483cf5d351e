import { useImperativeHandle, useState } from 'react';
import type { DeviceCommand, Id } from '@/store/types';
import { deviceStrings } from '@/strings';
import { ChoiceRow, RowBlock, RowLabel } from '@/ui';
import type { StepEditorProps } from './DeviceStateEditor';
import { commandsOf, describeLearned } from './learnedCommands';

const sending = (irActive: Id): DeviceCommand => ({ command: 'IrActive', params: { irActive } });

/** The commands that a remote has learned, to choose one from. */
export function IrV1CommandSelect({ ref, device, isSchedule }: StepEditorProps) {
  const commands = commandsOf(device);
  const [execution, setExecution] = useState(
    device.execution || (commands[0] && sending(commands[0].commandId)),
  );
  useImperativeHandle(ref, () => ({ getExecution: () => execution }), [execution]);
  const chosen = (execution as DeviceCommand | undefined)?.params?.irActive;
  return (
    <>
      {!isSchedule && <RowLabel leftTitle={deviceStrings.selectCommand} />}
      <RowBlock>
        {commands.map((command, index) => {
          const { icon, title } = describeLearned(device, command);
          return (
            <ChoiceRow
              // biome-ignore lint/suspicious/noArrayIndexKey: the list of commands doesn't change here
              key={index}
              leftIconName={icon}
              leftTitle={title}
              isActive={!!chosen && String(chosen) === String(command.commandId)}
              onPress={() => setExecution(sending(command.commandId))}
            />
          );
        })}
      </RowBlock>
    </>
  );
}
