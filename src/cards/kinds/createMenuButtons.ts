/*
 * Turns a list of icon names into menu buttons, each with a title and the card's matching handler,
 * in the order in which the names are passed.
 */
import { deviceInfoStrings, scheduleStrings } from '@/strings';
import type { DeviceCardProps } from '../DeviceCardProps';
import type { MenuButton } from '../popups/MoreMenu';

/**
 * Functions rather than ready pairs, because the handlers differ from card to card. `as const`
 * makes each result a tuple, so title and handler keep separate types.
 */
const buttonBuilders = {
  today: (card: DeviceCardProps) => [scheduleStrings.schedule, card.onSelectSchedule] as const,
  history: (card: DeviceCardProps) => [deviceInfoStrings.history, card.onSelectHistory] as const,
  info: (card: DeviceCardProps) => [deviceInfoStrings.information, card.onSelectInfo] as const,
};

/** Returns the buttons of a card's long-press menu, selected by their icon names. */
export const createMenuButtons = (
  card: DeviceCardProps,
  ...iconNames: (keyof typeof buttonBuilders)[]
): MenuButton[] =>
  iconNames.map((iconName) => {
    const [title, onPress] = buttonBuilders[iconName](card);
    return { iconName, title, onPress };
  });
