import type { ImageSourcePropType } from 'react-native';
import { StyleSheet, Text } from 'react-native';
import { device } from '@/platform/device';
import { openWifiSettings } from '@/platform/phone/links';
import { SetupStepPage } from '../bodies/SetupStepPage';
import { ButtonLabel } from '../buttons/ButtonLabel';
import { ButtonOverlay } from '../buttons/ButtonOverlay';
import { common } from '../theme';
import { uiStrings } from '../uiStrings';

interface DeviceSearchStepProps {
  title: string;
  text: string;
  picture: ImageSourcePropType;
  strings: Record<'searching' | 'searchingInBrowser' | 'found' | 'submit' | 'retry', string>;
  isFound: boolean;
  onLeft?: () => void;
  onNext: () => void;
}

/** Set-up step that lasts until the phone has joined the device's own Wi-Fi and the device responds. */
export function DeviceSearchStep({
  title,
  text,
  picture,
  strings,
  isFound,
  onLeft,
  onNext,
}: DeviceSearchStepProps) {
  const searching = device.platform === 'web' ? strings.searchingInBrowser : strings.searching;
  return (
    <SetupStepPage {...{ title, text, picture, onLeft }}>
      <Text role="status" style={styles.state}>
        {isFound ? strings.found : searching}
        {/* The app can't check this permission. Without it, iPhones can't connect to the device. */}
        {!isFound && device.platform === 'ios' && ` ${uiStrings.allowLocalNetwork}`}
      </Text>
      <ButtonOverlay
        title={strings.submit}
        color={isFound ? palette.COLOR_TEXT_SUCCESS : palette.COLOR_TEXT_NORMAL}
        disable={!isFound}
        loading={!isFound}
        onPress={onNext}
      />
      <ButtonLabel title={strings.retry} onPress={() => openWifiSettings().catch(() => {})} />
    </SetupStepPage>
  );
}

const palette = common();

const styles = StyleSheet.create({
  state: {
    maxWidth: 560,
    textAlign: 'center',
    fontSize: palette.FONT_SIZE_CONTENT,
    color: palette.COLOR_TEXT_NORMAL,
  },
});
