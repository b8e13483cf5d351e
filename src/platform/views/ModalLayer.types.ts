import type { ReactNode } from 'react';

export interface ModalLayerProps {
  visible?: boolean;
  /** How the layer appears. Without it, the layer appears at once. */
  animationType?: 'fade' | 'slide';
  /** Called for the phone's back button, the Escape key or the escape gesture of a screen reader. */
  onRequestClose: () => void;
  /** The layer's name for screen readers, announced when it opens. */
  label?: string;
  /**
   * In browsers, the ids of the texts in the layer that name and describe it. `labelledBy` takes precedence over
   * `label`.
   */
  labelledBy?: string;
  describedBy?: string;
  children: ReactNode;
}
