import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { toLevel } from '@/devices';
import { speakerStrings } from '@/strings';
import { ButtonIcon } from '@/ui';
import { ValueSlider } from '@/ui/sliders/ValueSlider';

interface VolumeRowProps {
  /** The speaker's name. */
  name: string;
  /** Changes with each report of the speaker. */
  report: unknown;
  volume: unknown;
  isMuted: boolean;
  onMute: () => void;
  onChange: (volume: number) => void;
}

/** The volume stays where it was let go until the speaker reports. */
export function VolumeRow({ name, report, volume, isMuted, onMute, onChange }: VolumeRowProps) {
  const [wanted, setWanted] = useState<number>();
  const [seenReport, setSeenReport] = useState(report);
  if (report !== seenReport) {
    setSeenReport(report);
    setWanted(undefined);
  }
  return (
    <View style={styles.row}>
      <ButtonIcon
        iconName={isMuted ? 'volume_off' : 'volume-up'}
        accessibilityLabel={`${isMuted ? speakerStrings.unmute : speakerStrings.mute}, ${name}`}
        onPress={onMute}
      />
      <ValueSlider
        label={`${speakerStrings.volume}, ${name}`}
        value={wanted ?? toLevel(volume)}
        onSlidingComplete={(level) => {
          setWanted(level);
          onChange(level);
        }}
        style={styles.slider}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingRight: 8, pointerEvents: 'box-none' },
  slider: { flex: 1 },
});
