import { createContext } from 'react';

interface Place {
  side: 'left' | 'right';
  /** False for the first screen of a pane: nothing lies below it. */
  hasWayBack: boolean;
  /** It lies over the whole window, and the ribbon in its corner. */
  isOnTop?: boolean;
  /** What the pane says while nothing is chosen. */
  hint?: string;
  /** The keys of the pane's screens that have something to lose. A sheet has none. */
  unsaved?: Set<string>;
}

/**
 * Where a screen stands in a tablet's window; undefined when it fills the window. The kit's `Body` and `CustomNavBar`
 * follow it, so that a screen looks right in a pane without knowing of it.
 */
export const PlaceContext = createContext<Place | undefined>(undefined);

/** For what stands at the left of a pane without being in one itself. */
export const leftHalf: Place = { side: 'left', hasWayBack: true };
