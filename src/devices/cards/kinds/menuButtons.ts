import type { DeviceCardProps } from '../DeviceCardProps';
import type { MenuButton } from '../popups/MoreMenu';

const actions = { today: 'onSelectSchedule', history: 'onSelectHistory', info: 'onSelectInfo' } as const;

/** The buttons of a card's long-press menu, by their glyphs. */
export const menuButtons = (card: DeviceCardProps, ...glyphs: (keyof typeof actions)[]): MenuButton[] =>
  glyphs.map((iconName) => ({ iconName, onPress: card[actions[iconName]] }));
