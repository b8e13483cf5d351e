import type { ReactNode } from 'react';
import { CustomNavBar, SingleTabView } from '@/ui';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { type AreaSize, MeasuredArea } from './KeyBlock';

interface RemoteScreenProps {
  title: string;
  /** Called when the user goes back. By default the screen closes. */
  onBack?: () => void;
  /** Returns the keys, or a falsy value if the remote is no longer available. */
  children: (size: AreaSize) => ReactNode;
}

export const RemoteScreen = ({ title, onBack, children }: RemoteScreenProps) => (
  <>
    <CustomNavBar title={title} onLeft={onBack} />
    <SingleTabView tabLabel="IR">
      <MeasuredArea>
        {(size) => children(size) || <EmptyListMessage text={emptyStrings.remoteGone} />}
      </MeasuredArea>
    </SingleTabView>
  </>
);
