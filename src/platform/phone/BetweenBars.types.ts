import type { ReactNode } from 'react';

export interface BetweenBarsProps {
  children: ReactNode;
}
