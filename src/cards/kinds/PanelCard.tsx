import type { ReactNode } from 'react';
import { BaseControl } from '../control/BaseControl';
import type { Spinner } from '../control/useSpinner';
import type { DeviceCardProps } from '../DeviceCardProps';
import { menuButtons } from './menuButtons';

interface PanelCardProps extends DeviceCardProps {
  /** What a tap opens. It is drawn again with the card. */
  panel: ReactNode;
  /** The card's own wait, which covers what the panel sends. */
  spinner: Spinner;
}

/** A card that is controlled from a panel over the screen. */
export const PanelCard = ({ panel, spinner, error, ...card }: PanelCardProps) => (
  <BaseControl
    {...card}
    popUpControl
    renderContent={() => panel}
    loading={spinner.isSpinning}
    error={error || !card.states}
    onRefreshState={spinner.ask}
    buttons={menuButtons(card, 'today', 'history', 'info')}
  />
);
