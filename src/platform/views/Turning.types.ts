import type { ReactNode } from 'react';

export interface TurningProps {
  /** Full turns in a period. 0 stands still, upright. */
  speed: number;
  periodMs?: number;
  /** The side of the square that turns around its middle. */
  size: number;
  children: ReactNode;
}
