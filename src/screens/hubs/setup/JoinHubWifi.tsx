import { useEffect, useRef } from 'react';
import { navigation } from '@/handles/navigation';
import { openWifiSettings } from '@/platform/phone/links';
import { selectHome } from '@/store/actions/hcConfigActions';
import { useAppDispatch } from '@/store/hooks';
import type { HomeRecord } from '@/store/types';
import { hcStrings } from '@/strings';
import { ButtonOverlay } from '@/ui';
import { SetupStepPage } from '@/ui/bodies/SetupStepPage';
import { imgs } from '@/ui/theme';

interface JoinHubWifiProps {
  home?: HomeRecord;
  /** The screen to return to after the setup. */
  fromScene?: string;
  /** MAC address of a hub that moves to another network. Undefined for a new hub. */
  macHcCurrentChange?: string;
}

/** Asks the user to join the Wi-Fi network that the hub opens during the setup. */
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
    <SetupStepPage
      title={hcStrings.titleSetupTuts1}
      text={hcStrings.titleSetupTuts1Content}
      picture={imgs().tutsSetup1}
    >
      <ButtonOverlay title={hcStrings.titleSetupTuts1Button} onPress={next} />
    </SetupStepPage>
  );
}
