import type { ReactNode } from 'react';

export interface WindowSize {
  width: number;
  height: number;
}

export interface SafeAreaContainerProps {
  children: ReactNode;
}
