import type { ReactNode } from 'react';
import { CustomNavBar, SingleTabView } from '@/ui';
import { EmptyNote } from '@/ui/lists/EmptyNote';
import { emptyStrings } from '@/ui/lists/emptyStrings';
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
      <MeasuredArea>{(size) => children(size) || <EmptyNote text={emptyStrings.remoteGone} />}</MeasuredArea>
    </SingleTabView>
  </>
);
