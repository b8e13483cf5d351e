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
  /** Called with the command to send. `stateAcIr` is the air conditioner's setting after that command. */
  onActiveCommand: (commandId: Id, stateAcIr?: StateAcIr) => void;
}

/**
 * Handlers for the keys of a learning remote. A tap on a learned key sends its command; a tap on any other key offers
 * to learn it.
 */
export function useLearnedKeys(
  { device: { irCommands }, ...callbacks }: LearnedPadProps,
  getKeyName: (buttonId: string) => string,
) {
  const { choose, sheet } = useChoiceSheet();
  const findCommand = (buttonId: string) => irCommands?.find((command) => command.buttonId === buttonId);
  const isLearned = (buttonId: string) => getActiveButtonIr(buttonId, irCommands);

  // The sheet calls these functions later, when the keys may have changed. Stable handlers read the latest keys.
  const { learn, remove } = useStableHandlers({
    learn: callbacks.onLearnCommand,
    remove(buttonId: string) {
      const command = findCommand(buttonId);
      if (command) callbacks.onRemoveCommand(buttonId, command.commandId);
    },
  });
  const openSheet = (buttonId: string) =>
    choose(
      [
        isLearned(buttonId)
          ? { title: deviceStrings.removeCommand, isDanger: true, onPress: () => remove(buttonId) }
          : { title: deviceStrings.learnCommand, onPress: () => learn(buttonId) },
      ],
      getKeyName(buttonId),
    );
  const press = (buttonId: string, stateAcIr?: StateAcIr) => {
    const command = findCommand(buttonId);
    if (command) callbacks.onActiveCommand(command.commandId, stateAcIr);
    else openSheet(buttonId);
  };

  return {
    sheet,
    findCommand,
    press,
    /** Returns the props of a round key. */
    getKeyProps: (buttonId: string) => ({
      isActive: isLearned(buttonId),
      accessibilityLabel: isLearned(buttonId)
        ? getKeyName(buttonId)
        : `${getKeyName(buttonId)}, ${deviceStrings.learnCommand}`,
      onPress: () => press(buttonId),
      onLongPress: () => openSheet(buttonId),
    }),
  };
}
