import type { ReactNode } from 'react';

export interface RotatingViewProps {
  /** Full turns per period. With 0, the content stands still and upright. */
  speed: number;
  periodMs?: number;
  /** Side length of the rotating square. */
  size: number;
  children: ReactNode;
}
