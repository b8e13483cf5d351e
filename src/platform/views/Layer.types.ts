import type { ReactNode } from 'react';

export interface LayerProps {
  visible?: boolean;
  /** How the layer comes. Without it the layer is there at once. */
  animationType?: 'fade' | 'slide';
  /** The phone's back button, the Escape key, or a screen reader's way out. */
  onRequestClose: () => void;
  /** What screen readers call it, and say when it opens. */
  label?: string;
  /** The ids of the texts in it that name and describe it, for browsers. They go before the label. */
  labelledBy?: string;
  describedBy?: string;
  children: ReactNode;
}
