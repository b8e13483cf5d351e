import { type ComponentType, createContext, useContext } from 'react';
import type { PaneName } from '@/handles/navigation';

export interface PaneStackProps {
  /** The pane's screens are listed under this name in `shell/router/routes/paneRoutes.ts`. */
  name: PaneName;
  side?: 'left' | 'right';
  /** Whether the pane's first screen has a back arrow, which closes the screen that contains the pane. */
  leadsBack?: boolean;
  /** Text to show while the pane is empty. */
  hint?: string;
  /** Called when a screen of the pane starts or stops filling the whole window. */
  onFill?: (isFull: boolean) => void;
}

/** Provides the router's pane component, because screens can't import the router. */
export const PaneContext = createContext<ComponentType<PaneStackProps>>(() => null);

/**
 * A part of a tablet's screen with a navigation stack of its own. `paneRoutes.ts` lists the screens that `navigation`
 * opens in the pane. All other screens open outside it.
 */
export function PaneStack(props: PaneStackProps) {
  const Pane = useContext(PaneContext);
  return <Pane {...props} />;
}
