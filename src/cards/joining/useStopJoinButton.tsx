import { useEffect } from 'react';
import { AppState } from 'react-native';
import { global } from '@/handles/global';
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
    // the button. The timer starts again when the user returns to the app, because Android stops it while the phone
    // sleeps.
    const end = Date.now() + duration;
    let timer: ReturnType<typeof setTimeout>;
    const startTimer = () => {
      clearTimeout(timer);
      timer = setTimeout(() => dispatch(clearDataJoinDevice()), end - Date.now());
    };
    startTimer();
    const listener = AppState.addEventListener('change', startTimer);
    return () => {
      clearTimeout(timer);
      listener.remove();
      global.joinNetwork?.hide();
    };
  }, [duration, dispatch]);
}
