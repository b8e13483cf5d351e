import { useEffect } from 'react';
import { navigation } from '@/handles/navigation';
import { login } from '@/store/actions/hcConfigActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { hcStrings } from '@/strings';
import { DeviceSearchStep } from '@/ui/network/DeviceSearchStep';
import { imgs } from '@/ui/theme';
import { closeHubSetup } from '@/workflows/hubSetup/closeHubSetup';

/** Tries to log in to the hub until it responds. */
export function LogInToHub() {
  const dispatch = useAppDispatch();
  const hasAnswered = useAppSelector(({ hcConfig }) => !!hcConfig.token);
  const fromScene = useAppSelector(({ hcConfig }) => hcConfig.fromScene);
  useEffect(() => {
    dispatch(login(undefined));
  }, [dispatch]);

  return (
    <DeviceSearchStep
      title={hcStrings.titleSetupTuts1}
      text={hcStrings.tutsSetup2Content}
      picture={imgs().tutsSetup2}
      strings={hcStrings}
      isFound={hasAnswered}
      onLeft={() => closeHubSetup(fromScene)}
      onNext={() => navigation.open('selectTypeConnection')}
    />
  );
}
