import { useEffect } from 'react';
import { global } from '@/handles/global';
import { clearDataJoinDevice } from '@/store/actions/joinActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { StopJoinButton, stopButtonSize } from './StopJoinButton';

/** While a hub lets devices join or leave, a button floats over the screen that ends it. */
export function useJoinBubble(): void {
  const dispatch = useAppDispatch();
  const duration = useAppSelector(({ settings }) => settings.openNetWork.duration);
  useEffect(() => {
    if (!(duration > 0)) return;
    global.joinNetwork?.show({
      ...stopButtonSize,
      borderRadius: 10,
      backgroundColor: 'transparent',
      renderContent: () => <StopJoinButton />,
    });
    // The hub may have nobody to tell that its time is over.
    const timer = setTimeout(() => dispatch(clearDataJoinDevice()), duration);
    return () => {
      clearTimeout(timer);
      global.joinNetwork?.hide();
    };
  }, [duration, dispatch]);
}
