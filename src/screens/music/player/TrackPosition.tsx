import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { speaker as commands } from '@/connection/commands/speaker';
import { getMusicPlaying, getPlaying } from '@/devices';
import { parseTime } from '@/store/automations/dateTimeUtils';
import type { SpeakerDeviceRecord } from '@/store/selectors/speakerSelectors';
import { speakerStrings } from '@/strings';
import { ValueSlider } from '@/ui/sliders/ValueSlider';
import { common } from '@/ui/theme';
import { send } from '../speakerCommands';

const TICK_MS = 1000;

/**
 * Position within the track. Speakers rarely report it, so it advances by itself in between. This is a component of its
 * own, so that nothing else re-renders every second.
 */
export function TrackPosition({ speaker, isFull }: { speaker: SpeakerDeviceRecord; isFull: boolean }) {
  const isPlaying = getPlaying(speaker) === 'play';
  const track = getMusicPlaying(speaker);
  const reported = parseMs(track?.curpos);
  const length = parseMs(track?.totlen);
  const [position, setPosition] = useState(reported);
  const [isSeeking, setIsSeeking] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another track may start at the same position
  useEffect(() => setPosition(reported), [reported, track?.uri, track?.Title]);
  useEffect(() => {
    if (isPlaying && isFull) setPosition(reported);
  }, [isPlaying, isFull, reported]);
  useEffect(() => {
    if (!isPlaying || !isFull || isSeeking) return;
    const ticker = setInterval(() => setPosition((last) => (last < length ? last + TICK_MS : last)), TICK_MS);
    return () => clearInterval(ticker);
  }, [isPlaying, isFull, isSeeking, length]);

  const stopSeeking = () => setIsSeeking(false);
  const seconds = Math.trunc(length / 1000);
  return (
    <View style={styles.row}>
      <Text style={styles.time}>{parseTime(position)}</Text>
      <ValueSlider
        label={speakerStrings.position}
        value={Math.min(Math.trunc(position / 1000), seconds)}
        max={seconds || 1}
        valueText={parseTime(position)}
        disabled={!track}
        lowerColor={palette.SLIDER_LOWER_TRACK_COLOR}
        onValueChange={(target) => {
          setIsSeeking(true);
          setPosition(target * 1000);
        }}
        onSlidingComplete={(target) => {
          stopSeeking();
          setPosition(target * 1000);
          send(commands.seek(speaker.devid, target));
        }}
        onSlidingCancel={stopSeeking}
        style={styles.slider}
      />
      <Text style={styles.time}>{parseTime(length)}</Text>
    </View>
  );
}

const parseMs = (time: unknown): number => Math.abs(Number.parseInt(String(time), 10)) || 0;

const palette = common();

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  slider: { flex: 1 },
  time: {
    minWidth: 44,
    textAlign: 'center',
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_CONTENT,
  },
});
