import { createContext } from 'react';

interface PanePosition {
  side: 'left' | 'right';
  /** Whether there is a screen to go back to. Mostly false for the first screen of a pane. */
  hasBackButton: boolean;
  /**
   * Whether the screen is in an overlay. The overlay covers the ribbon in the window's top right corner, so the header
   * leaves no room for the ribbon.
   */
  isInOverlay?: boolean;
  /** Text that the pane shows while no item is selected. */
  hint?: string;
  /** Route keys of the screens in this pane or side sheet that have unsaved changes. */
  unsaved?: Set<string>;
}

/**
 * Position of a screen in a tablet's window. Undefined if the screen fills the window. `Body` and `CustomNavBar` adapt
 * to it, so that a screen needs no code of its own to fit into a pane.
 */
export const PanePositionContext = createContext<PanePosition | undefined>(undefined);

/** Position of a screen in the left half of the window, beside a pane. */
export const leftPanePosition: PanePosition = { side: 'left', hasBackButton: true };
