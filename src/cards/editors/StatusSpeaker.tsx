import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { deviceStrings } from '@/strings';
import { ButtonIcon } from '@/ui/buttons';
import { Row } from '@/ui/rows';
import { useChoiceSheet } from '@/ui/sheets/useChoiceSheet';
import { ValueSlider } from '@/ui/sliders';
import { common } from '@/ui/theme';
import type { StepEditorProps } from '../StateEditorProps';
import { EditorColumn } from './EditorColumn';
import { SpeakerMusic } from './SpeakerMusic';
import {
  buildSpeakerCommands,
  getSpeakerActionTitle,
  PLAY_ACTION,
  parseSpeakerAction,
  type SpeakerAction,
} from './speakerAction';
import { useLoadTrackList } from './useLoadTrackList';

const palette = common();

/** Editor for a speaker's action: play, optionally with music and a volume, pause, or change the track. */
export function StatusSpeaker({ device, onChange }: StepEditorProps) {
  const [action, setAction] = useState(() => parseSpeakerAction(device.execution));
  const { choose, sheet } = useChoiceSheet();
  const { isLoading, load } = useLoadTrackList(device.devid);
  const change = (fields: Partial<SpeakerAction>) => {
    const changed = { ...action, ...fields };
    setAction(changed);
    onChange(buildSpeakerCommands(device.devid, changed));
  };

  const { music, volume, volumeValue, type } = action;
  const isPlayAction = type === PLAY_ACTION;
  const chooseType = () =>
    choose(
      deviceStrings.deviceSpeaker.map((title, index) => ({
        title,
        onPress: () => change({ type: index + 1 }),
      })),
    );
  const addOption = () =>
    choose([
      ...(music ? [] : [{ title: deviceStrings.addMusic, onPress: () => change({ music: true }) }]),
      ...(volume ? [] : [{ title: deviceStrings.addVolume, onPress: () => change({ volume: true }) }]),
    ]);

  return (
    <EditorColumn>
      <Row
        borderRadius
        leftTitle={getSpeakerActionTitle(action) ?? deviceStrings.selectCommand}
        rightIconName="keyboard_arrow_down"
        onPress={chooseType}
      />
      {isPlayAction && music && (
        <SpeakerMusic
          device={device}
          music={action.musicValue}
          choose={choose}
          onChange={(musicValue) => change({ musicValue })}
          onDelete={() => change({ music: false })}
          isLoading={isLoading}
          onReload={load}
        />
      )}
      {isPlayAction && volume && (
        <View style={styles.card}>
          <View style={styles.header}>
            <Text style={styles.title}>{deviceStrings.volume}</Text>
            <ButtonIcon
              iconName="delete"
              accessibilityLabel={`${deviceStrings.delete} ${deviceStrings.volume}`}
              onPress={() => change({ volume: false })}
            />
          </View>
          <View style={styles.volume}>
            <Text style={styles.value}>{volumeValue}</Text>
            <ValueSlider
              label={deviceStrings.volume}
              value={Number(volumeValue)}
              onValueChange={(chosen) => change({ volumeValue: chosen })}
              style={styles.slider}
            />
          </View>
        </View>
      )}
      {isPlayAction && !(music && volume) && (
        <Row borderRadius leftTitle={deviceStrings.addAction} leftIconName="add" onPress={addOption} />
      )}
      {sheet}
    </EditorColumn>
  );
}

const styles = StyleSheet.create({
  card: { padding: 16, gap: 8, borderRadius: 10, backgroundColor: palette.CARD_BACKGROUND_COLOR },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: palette.FONT_SIZE_TITLE, color: palette.COLOR_TEXT_NORMAL },
  volume: { flexDirection: 'row', alignItems: 'center' },
  value: { width: 40, fontSize: palette.FONT_SIZE_TITLE, color: palette.COLOR_TEXT_NORMAL },
  slider: { flex: 1 },
});
