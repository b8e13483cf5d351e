import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { speaker as commands } from '@/connection/commands/speaker';
import { getMute, getVolume, toVolumeLevel } from '@/devices';
import type { SpeakerDeviceRecord } from '@/store/selectors/speakerSelectors';
import { speakerStrings } from '@/strings';
import { ButtonIcon, Icon, SwiperWithOverlay } from '@/ui';
import type { SwiperHandle } from '@/ui/sliders/Swiper';
import { common } from '@/ui/theme';
import { changeVolume, send } from '../speakerCommands';

/** Icon that opens a volume slider above the screen. */
export function PlayerVolume({ speaker }: { speaker: SpeakerDeviceRecord }) {
  const { devid } = speaker;
  const reported = toVolumeLevel(getVolume(speaker));
  const isMuted = getMute(speaker) === '1';
  const [volume, setVolume] = useState(reported);
  const slider = useRef<SwiperHandle>(null);
  // Runs after every report, even if the reported volume is the same as before. If the speaker has refused a change,
  // the slider has to move back.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each report creates a new record
  useEffect(() => slider.current?.snapToValue(reported), [speaker]);

  return (
    <SwiperWithOverlay
      ref={slider}
      accessibilityLabel={speakerStrings.volume}
      initialValue={reported}
      scaleWhenPress
      onValueChange={setVolume}
      onSwiperComplete={(level) => changeVolume(devid, level)}
      renderHeader={() => (
        <View style={styles.header}>
          <ButtonIcon
            iconName={isMuted ? 'volume_off' : 'volume-up'}
            accessibilityLabel={isMuted ? speakerStrings.unmute : speakerStrings.mute}
            onPress={() => send(commands.mute(devid, getMute(speaker)))}
          />
          <Text style={styles.level}>{volume}%</Text>
        </View>
      )}
    >
      <Icon name={isMuted ? 'volume-off' : 'volume-up'} size={26} color={common().COLOR_ICON_NORMAL} />
    </SwiperWithOverlay>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: 8 },
  level: { fontSize: 24, color: 'white' },
});
