import { navigation } from '@/handles/navigation';
import { openWifiSettings } from '@/platform/phone/links';
import { tessoStrings } from '@/strings';
import { ButtonOverlay } from '@/ui';
import { SetupStepPage } from '@/ui/bodies/SetupStepPage';
import { common, imgs } from '@/ui/theme';

/** Asks the user to join the Wi-Fi network that a new voice speaker opens. */
export function JoinSpeakerWifi() {
  const next = () => {
    openWifiSettings().catch(() => {});
    navigation.open('setupTessoStep2');
  };
  return (
    <SetupStepPage
      title={tessoStrings.connectToTesso}
      text={tessoStrings.connectMobileToWifi}
      picture={imgs().tessoChooseNetwork}
    >
      <ButtonOverlay title={tessoStrings.next} color={common().COLOR_TEXT_SUCCESS} onPress={next} />
    </SetupStepPage>
  );
}
