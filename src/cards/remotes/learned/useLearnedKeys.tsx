import { getActiveButtonIr } from '@/devices';
import type { Id, RemoteRecord, StateAcIr } from '@/store/types';
import { deviceStrings } from '@/strings';
import { useStableHandlers } from '@/ui/press/useStableHandlers';
import { useChoiceSheet } from '@/ui/sheets/useChoiceSheet';
import type { AreaSize } from '../KeyBlock';

export interface LearnedPadProps {
  device: RemoteRecord;
  size: AreaSize;
  onLearnCommand: (buttonId: string) => void;
  onRemoveCommand: (buttonId: string, commandId: Id) => void;
  /** Called with the command to send. `stateAcIr` is the setting that it gives an air conditioner. */
  onActiveCommand: (commandId: Id, stateAcIr?: StateAcIr) => void;
}

/**
 * Handlers for the keys of a learning remote. A tap on a learned key sends its command; a tap on any other key offers
 * to learn it.
 */
export function useLearnedKeys(
  { device: { irCommands }, ...asks }: LearnedPadProps,
  nameOf: (buttonId: string) => string,
) {
  const { choose, sheet } = useChoiceSheet();
  const commandOf = (buttonId: string) => irCommands?.find((command) => command.buttonId === buttonId);
  const isLearned = (buttonId: string) => getActiveButtonIr(buttonId, irCommands);

  // The sheet calls these later, when the keys may have changed.
  const { learn, remove } = useStableHandlers({
    learn: asks.onLearnCommand,
    remove(buttonId: string) {
      const command = commandOf(buttonId);
      if (command) asks.onRemoveCommand(buttonId, command.commandId);
    },
  });
  const ask = (buttonId: string) =>
    choose(
      [
        isLearned(buttonId)
          ? { title: deviceStrings.removeCommand, isDanger: true, onPress: () => remove(buttonId) }
          : { title: deviceStrings.learnCommand, onPress: () => learn(buttonId) },
      ],
      nameOf(buttonId),
    );
  const press = (buttonId: string, stateAcIr?: StateAcIr) => {
    const command = commandOf(buttonId);
    if (command) asks.onActiveCommand(command.commandId, stateAcIr);
    else ask(buttonId);
  };

  return {
    sheet,
    commandOf,
    press,
    /** Returns the props of a round key. */
    keyFor: (buttonId: string) => ({
      isActive: isLearned(buttonId),
      accessibilityLabel: isLearned(buttonId)
        ? nameOf(buttonId)
        : `${nameOf(buttonId)}, ${deviceStrings.learnCommand}`,
      onPress: () => press(buttonId),
      onLongPress: () => ask(buttonId),
    }),
  };
}
