import { type ComponentType, createContext, useContext } from 'react';
import type { PaneName } from '@/handles/navigation';

export interface PaneStackProps {
  /** Its screens are listed under this name in `shell/router/routes/paneRoutes.ts`. */
  name: PaneName;
  side?: 'left' | 'right';
  /** The back arrow of the pane's first screen leaves the screen that holds the pane. */
  leadsBack?: boolean;
  /** Says what will appear here, while nothing does. */
  hint?: string;
  /** A screen of the pane wants the whole window, or gives it back. */
  onFill?: (isFull: boolean) => void;
}

/** The router stands above the screens, and hands its panes down to them here. */
export const PaneContext = createContext<ComponentType<PaneStackProps>>(() => null);

/**
 * A part of a tablet's screen with a stack of its own. Screens open each other by `navigation` as everywhere; those
 * that the pane lists open in it.
 */
export function PaneStack(props: PaneStackProps) {
  const Pane = useContext(PaneContext);
  return <Pane {...props} />;
}
