import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { toVolumeLevel } from '@/devices';
import { speakerStrings } from '@/strings';
import { ButtonIcon } from '@/ui';
import { ValueSlider } from '@/ui/sliders/ValueSlider';

interface VolumeRowProps {
  /** The speaker's name, for screen readers. */
  name: string;
  /** Any value that changes with each report from the speaker. */
  report: unknown;
  volume: unknown;
  isMuted: boolean;
  onMute: () => void;
  /** Resolves to whether the speaker has accepted the volume. */
  onChange: (volume: number) => Promise<boolean> | undefined;
}

/** Mute button and volume slider. The slider keeps its new position until the speaker reports or refuses the volume. */
export function VolumeRow({ name, report, volume, isMuted, onMute, onChange }: VolumeRowProps) {
  const [pendingVolume, setPendingVolume] = useState<number>();
  const [lastReport, setLastReport] = useState(report);
  if (report !== lastReport) {
    setLastReport(report);
    setPendingVolume(undefined);
  }
  const change = async (level: number) => {
    setPendingVolume(level);
    if (await onChange(level)) return;
    setPendingVolume((latest) => (latest === level ? undefined : latest));
  };
  return (
    <View style={styles.row}>
      <ButtonIcon
        iconName={isMuted ? 'volume_off' : 'volume-up'}
        accessibilityLabel={`${isMuted ? speakerStrings.unmute : speakerStrings.mute}, ${name}`}
        onPress={onMute}
      />
      <ValueSlider
        label={`${speakerStrings.volume}, ${name}`}
        value={pendingVolume ?? toVolumeLevel(volume)}
        onSlidingComplete={change}
        style={styles.slider}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingRight: 8, pointerEvents: 'box-none' },
  slider: { flex: 1 },
});
