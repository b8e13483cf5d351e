/*
 * Shows the current track and the play buttons side by side. The track is one press target that
 * opens the full player, and the buttons lie outside it, so pressing them doesn't open anything.
 */
import { StyleSheet, View } from 'react-native';
import { getDeviceName, getSpeakerName } from '@/devices';
import type { SpeakerDeviceRecord } from '@/store/selectors/speakerSelectors';
import { speakerStrings } from '@/strings';
import { PressArea } from '@/ui/press/PressArea';
import { TrackName } from '../TrackName';
import { useNowPlaying } from '../useNowPlaying';
import { PlayerButtons } from './PlayerButtons';

interface CompactPlayerProps {
  speaker: SpeakerDeviceRecord;
  onOpen: () => void;
}

/** The player as a bar. Shows the speaker's name, because tablets show all speakers on the same screen. */
export function CompactPlayer({ speaker, onOpen }: CompactPlayerProps) {
  const { title, artist } = useNowPlaying(speaker);
  // The device's name stands in when the speaker has no name of its own.
  const name = getSpeakerName(speaker) || getDeviceName(speaker);
  // Empty parts are dropped before joining, so a track without an artist shows just the name, with
  // no separator in front of it.
  return (
    <View style={styles.bar}>
      <PressArea
        feedback="fade"
        accessibilityLabel={[speakerStrings.openPlayer, title, artist, name].filter(Boolean).join(', ')}
        onPress={onOpen}
        style={styles.track}
      >
        <TrackName title={title} subtitle={[artist, name].filter(Boolean).join(' · ')} />
      </PressArea>
      <PlayerButtons speaker={speaker} />
    </View>
  );
}

/**
 * The full height makes the whole bar beside the buttons react to a press.
 */
const styles = StyleSheet.create({
  bar: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 },
  track: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, height: '100%' },
});
