import { type Ref, useState } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { ScrollLockContext } from './parentScrollLock';

interface LockableScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/** A scroll view that doesn't scroll on iPhones while something in it is dragged, for example a slider or a row. */
export function LockableScrollView({ scrollEnabled = true, ...props }: LockableScrollViewProps) {
  const [isLocked, setIsLocked] = useState(false);
  return (
    <ScrollLockContext value={setIsLocked}>
      <ScrollView {...props} scrollEnabled={scrollEnabled && !isLocked} />
    </ScrollLockContext>
  );
}

/** Value of a list's `renderScrollComponent`. The list's rows don't render again when its scrolling is locked. */
export const renderLockableScrollView = (props: ScrollViewProps) => <LockableScrollView {...props} />;
