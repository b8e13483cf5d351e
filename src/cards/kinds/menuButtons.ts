import { deviceInfoStrings, scheduleStrings } from '@/strings';
import type { DeviceCardProps } from '../DeviceCardProps';
import type { MenuButton } from '../popups/MoreMenu';

const buttons = {
  today: (card: DeviceCardProps) => [scheduleStrings.schedule, card.onSelectSchedule] as const,
  history: (card: DeviceCardProps) => [deviceInfoStrings.history, card.onSelectHistory] as const,
  info: (card: DeviceCardProps) => [deviceInfoStrings.information, card.onSelectInfo] as const,
};

/** Returns the buttons of a card's long-press menu, selected by their icon names. */
export const menuButtons = (card: DeviceCardProps, ...glyphs: (keyof typeof buttons)[]): MenuButton[] =>
  glyphs.map((iconName) => {
    const [title, onPress] = buttons[iconName](card);
    return { iconName, title, onPress };
  });
