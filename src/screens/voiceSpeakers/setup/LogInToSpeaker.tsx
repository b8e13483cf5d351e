import { useEffect } from 'react';
import { navigation } from '@/handles/navigation';
import { tessoGetNavigation, tessoLogin } from '@/store/actions/tessoActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { tessoStrings } from '@/strings';
import { DeviceSearchStep } from '@/ui/network/DeviceSearchStep';
import { imgs } from '@/ui/theme';

const RETRY_MS = 1000;

/** Logs in to the speaker, and retries until it responds. */
export function LogInToSpeaker() {
  const dispatch = useAppDispatch();
  const isReady = useAppSelector(({ tesso }) => !!tesso.token && !tesso.isConfig);
  useEffect(() => {
    let isOpen = true;
    let retry: ReturnType<typeof setTimeout>;
    const logIn = () => {
      const onRetry = () => {
        clearTimeout(retry);
        if (isOpen) retry = setTimeout(logIn, RETRY_MS);
      };
      dispatch(tessoLogin({ onRetry }));
    };
    dispatch(tessoGetNavigation({ pop: navigation.back }));
    logIn();
    return () => {
      isOpen = false;
      clearTimeout(retry);
    };
  }, [dispatch]);

  return (
    <DeviceSearchStep
      title={tessoStrings.connectToTesso}
      text={tessoStrings.haveYouConnectToWifiTesso}
      picture={imgs().tessoWaitingForConnected}
      strings={tessoStrings}
      isFound={isReady}
      onNext={() => navigation.open('setupTessoWifiList')}
    />
  );
}
