import { useImperativeHandle, useState } from 'react';
import { IR_ID_AIR, IR_TYPE, irGetIconAndNameAir, irGetIconAndNameFan, irGetIconAndNameTV } from '@/devices';
import type { OutputAction } from '@/store/automations/outputActions';
import type { DeviceCommand, Id, IrCommand } from '@/store/types';
import { deviceStrings } from '@/strings';
import { ChoiceRow, RowBlock, RowLabel } from '@/ui';
import type { StepEditorProps } from './DeviceStateEditor';

const commandsOf = ({ irCommands }: OutputAction): IrCommand[] =>
  Array.isArray(irCommands) ? irCommands : [];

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
          const { icon, title } = describe(device.irtype, command);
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

function describe(irtype: unknown, { buttonId, arrIr }: IrCommand): { icon: string; title: string } {
  const named = ({ icon, displayName }: { icon: string; displayName: string }) => ({
    icon,
    title: displayName,
  });
  switch (String(irtype)) {
    case IR_TYPE.REMOTE_FAN:
      return named(irGetIconAndNameFan(buttonId));
    case IR_TYPE.REMOTE_TV:
      return named(irGetIconAndNameTV(buttonId));
    case IR_TYPE.REMOTE_AIR: {
      if (buttonId === IR_ID_AIR.air_on || buttonId === IR_ID_AIR.air_off) {
        return named(irGetIconAndNameAir(buttonId));
      }
      const { mode = '--', temp = '--', fan = '--', swing = '--' } = arrIr ?? {};
      return { icon: 'ic-scene-default', title: `${mode} ${temp}˚C - FAN ${fan} - Swing ${swing}` };
    }
    default:
      return { icon: 'settings_remote', title: buttonId };
  }
}
