import { Text } from 'react-native';
import { overlays } from '@/handles/overlays';
import type { DeviceRecord } from '@/store/types';
import { commonStrings } from '@/strings';
import { windowSize } from '@/ui/screenSize';
import { common } from '@/ui/theme';

const palette = common();

/** Opens the quick control of a voice speaker. Until the app can control one, it shows the speaker's name. */
export function showVoiceSpeaker({ name }: DeviceRecord): void {
  overlays.TessoAlert?.alert({
    title: name,
    width: Math.min(windowSize.width - 24, 420),
    renderContent: () => (
      <Text style={{ padding: 24, textAlign: 'center', color: 'white', fontSize: palette.FONT_SIZE_TITLE }}>
        {name}
      </Text>
    ),
    rightButton: { text: commonStrings.ok },
  });
}
