import { StyleSheet, Text, View } from 'react-native';
import { getDeviceName, getSpeakerName } from '@/devices';
import type { SpeakerDeviceRecord } from '@/store/selectors/speakerSelectors';
import { speakerStrings } from '@/strings';
import { Icon } from '@/ui';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { useNowPlaying } from '../useNowPlaying';
import { PlayerButtons } from './PlayerButtons';

interface CompactPlayerProps {
  speaker: SpeakerDeviceRecord;
  onOpen: () => void;
}

/** The player as a bar. It names its speaker: on tablets all of them stand beside it. */
export function CompactPlayer({ speaker, onOpen }: CompactPlayerProps) {
  const { title, artist } = useNowPlaying(speaker);
  const name = getSpeakerName(speaker) || getDeviceName(speaker);
  return (
    <View style={styles.bar}>
      <PressArea
        feedback="fade"
        accessibilityLabel={[speakerStrings.openPlayer, title, artist, name].filter(Boolean).join(', ')}
        onPress={onOpen}
        style={styles.track}
      >
        <View style={styles.tile}>
          <Icon name="music-note" size={24} color={palette.COLOR_ICON_NORMAL} />
        </View>
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <Text numberOfLines={1} style={styles.artist}>
            {[artist, name].filter(Boolean).join(' · ')}
          </Text>
        </View>
      </PressArea>
      <PlayerButtons speaker={speaker} />
    </View>
  );
}

const palette = common();

const styles = StyleSheet.create({
  bar: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 },
  track: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, height: '100%' },
  tile: {
    width: 48,
    height: 48,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.CARD_BACKGROUND_COLOR,
  },
  texts: { flex: 1 },
  title: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_TITLE },
  artist: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_CONTENT },
});
