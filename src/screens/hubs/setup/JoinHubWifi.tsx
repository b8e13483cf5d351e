import { useEffect, useRef } from 'react';
import { navigation } from '@/handles/navigation';
import { openWifiSettings } from '@/platform/phone/links';
import { selectHome } from '@/store/actions/hcConfigActions';
import { useAppDispatch } from '@/store/hooks';
import type { HomeRecord } from '@/store/types';
import { hcStrings } from '@/strings';
import { ButtonOverlay } from '@/ui';
import { StepPage } from '@/ui/bodies/StepPage';
import { imgs } from '@/ui/theme';

interface JoinHubWifiProps {
  home?: HomeRecord;
  /** Where the set-up returns to. */
  fromScene?: string;
  /** The MAC of a hub that moves to another network; a new hub has none yet. */
  macHcCurrentChange?: string;
}

/** The phone has to join the network that the hub opens while it is set up. */
export function JoinHubWifi(setup: JoinHubWifiProps) {
  const dispatch = useAppDispatch();
  const { home, fromScene, macHcCurrentChange } = useRef(setup).current;
  useEffect(() => {
    dispatch(selectHome({ home, fromScene, macHcCurrentChange }));
  }, [dispatch, home, fromScene, macHcCurrentChange]);

  const next = () => {
    openWifiSettings().catch(() => {});
    navigation.open('setupTuts2');
  };
  return (
    <StepPage
      title={hcStrings.titleSetupTuts1}
      text={hcStrings.titleSetupTuts1Content}
      picture={imgs().tutsSetup1}
    >
      <ButtonOverlay title={hcStrings.titleSetupTuts1Button} onPress={next} />
    </StepPage>
  );
}
