import type { ReactNode } from 'react';
import { CustomNavBar, SingleTabView } from '@/ui';
import { type AreaSize, MeasuredArea } from './KeyBlock';

interface RemoteScreenProps {
  title: string;
  /** In place of closing the screen. */
  onBack?: () => void;
  /** The keys; none for a remote that has gone. */
  children: (size: AreaSize) => ReactNode;
}

export const RemoteScreen = ({ title, onBack, children }: RemoteScreenProps) => (
  <>
    <CustomNavBar title={title} onLeft={onBack} />
    <SingleTabView tabLabel="IR">
      <MeasuredArea>{children}</MeasuredArea>
    </SingleTabView>
  </>
);
