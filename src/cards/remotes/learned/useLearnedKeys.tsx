import { getActiveButtonIr } from '@/devices';
import type { Id, RemoteRecord, StateAcIr } from '@/store/types';
import { deviceStrings } from '@/strings';
import { useNewestHandlers } from '@/ui/press/useNewestHandlers';
import { useChoiceSheet } from '@/ui/sheets/useChoiceSheet';
import type { AreaSize } from '../KeyBlock';

export interface LearnedPadProps {
  device: RemoteRecord;
  size: AreaSize;
  onLearnCommand: (buttonId: string) => void;
  onRemoveCommand: (buttonId: string, commandId: Id) => void;
  /** An air conditioner also tells what the command makes of it. */
  onActiveCommand: (commandId: Id, stateAcIr?: StateAcIr) => void;
}

/** What a key does that the user teaches: once it is learned a tap sends, before that it offers to learn. */
export function useLearnedKeys(
  { device: { irCommands }, ...asks }: LearnedPadProps,
  nameOf: (buttonId: string) => string,
) {
  const { choose, sheet } = useChoiceSheet();
  const commandOf = (buttonId: string) => irCommands?.find((command) => command.buttonId === buttonId);
  const isLearned = (buttonId: string) => getActiveButtonIr(buttonId, irCommands);

  // The sheet acts later, when the keys may have changed.
  const { learn, remove } = useNewestHandlers({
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
    /** What a round key needs. */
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
