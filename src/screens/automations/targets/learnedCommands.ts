import {
  getPresetLines,
  IR_ID_AIR,
  IR_TYPE,
  irGetIconAndNameAir,
  irGetIconAndNameFan,
  irGetIconAndNameTV,
} from '@/devices';
import type { OutputAction } from '@/store/automations/outputActions';
import type { DeviceCommand, IrCommand } from '@/store/types';

export const getLearnedCommands = ({ irCommands }: OutputAction): IrCommand[] =>
  Array.isArray(irCommands) ? irCommands : [];

/** Returns the title of the command that an action sends, or an empty text if the command has been deleted. */
export function getLearnedCommandTitle(output: OutputAction): string {
  const sent = (output.execution as DeviceCommand | undefined)?.params?.irActive;
  const command = getLearnedCommands(output).find(({ commandId }) => String(commandId) === String(sent));
  return command ? describeLearnedCommand(output, command).title : '';
}

/** Returns the icon and title that the remote's own list shows for a learned command. */
export function describeLearnedCommand(
  { irtype }: OutputAction,
  { buttonId, arrIr }: IrCommand,
): { icon: string; title: string } {
  const toIconAndTitle = ({ icon, displayName }: { icon: string; displayName: string }) => ({
    icon,
    title: displayName,
  });
  switch (String(irtype)) {
    case IR_TYPE.REMOTE_FAN:
      return toIconAndTitle(irGetIconAndNameFan(buttonId));
    case IR_TYPE.REMOTE_TV:
      return toIconAndTitle(irGetIconAndNameTV(buttonId));
    case IR_TYPE.REMOTE_AIR: {
      if (buttonId === IR_ID_AIR.air_on || buttonId === IR_ID_AIR.air_off) {
        return toIconAndTitle(irGetIconAndNameAir(buttonId));
      }
      return { icon: 'ic-scene-default', title: getPresetLines(arrIr).join(' - ') };
    }
    default:
      return { icon: 'settings_remote', title: buttonId };
  }
}
