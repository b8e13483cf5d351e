import type { ReactNode } from 'react';
import { BaseControl } from '../control/BaseControl';
import type { Spinner } from '../control/useSpinner';
import type { DeviceCardProps } from '../DeviceCardProps';
import { createMenuButtons } from './createMenuButtons';

interface PanelCardProps extends DeviceCardProps {
  /** Content of the panel that a tap opens. It re-renders with the card. */
  panel: ReactNode;
  /** Tracks whether the device still has to report on a command from the panel. */
  spinner: Spinner;
}

/** Card whose device is controlled from a panel over the screen. */
export const PanelCard = ({ panel, spinner, error, ...card }: PanelCardProps) => (
  <BaseControl
    {...card}
    popUpControl
    renderContent={() => panel}
    loading={spinner.isSpinning}
    error={error || !card.states}
    onRefreshState={spinner.requestState}
    buttons={createMenuButtons(card, 'today', 'history', 'info')}
  />
);
