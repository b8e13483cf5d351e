import { useEffect } from 'react';
import { global } from '@/handles/global';
import { callAt } from '@/platform/phone/callAt';
import { clearDataJoinDevice } from '@/store/actions/joinActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { StopJoinButton, stopButtonSize } from './StopJoinButton';

/** Shows a floating stop button while a hub is adding or removing devices. */
export function useStopJoinButton(): void {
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
    // The hub reports when it stops adding or removing devices. In case the app misses this report, a timer also hides
    // the button.
    const cancel = callAt(Date.now() + duration, () => dispatch(clearDataJoinDevice()));
    return () => {
      cancel();
      global.joinNetwork?.hide();
    };
  }, [duration, dispatch]);
}
