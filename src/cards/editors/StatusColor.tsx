import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { BLACK_LEVEL, DEVICE_TRAIT, getColorFromLevel, getLevelFromColor, WHITE_LEVEL } from '@/devices';
import type { Rect } from '@/handles/overlays';
import type { States } from '@/store/types';
import { deviceStrings } from '@/strings';
import { OverlayFromOrigin } from '@/ui/overlays/OverlayFromOrigin';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { ColorControlPanel } from '../kinds/colour/ColorControlPanel';
import { PRESET_COLORS } from '../kinds/colour/ColorPresetRow';
import { createLightStates, getColorSpectrum } from '../kinds/colour/useLightColor';
import type { StateEditorProps } from '../StateEditorProps';
import { ColorRow } from './ColorRow';
import { EditorColumn } from './EditorColumn';

const { OnOff } = DEVICE_TRAIT;
const palette = common();

/** States for a light that is only switched on or off, without a chosen colour. */
const createSwitchedStates = (on: boolean) =>
  ({ ...createLightStates(on, on ? WHITE_LEVEL : BLACK_LEVEL), selectOnOff: true }) as unknown as States;

/** Editor for the state of a colour light: on, off or a colour. */
export function StatusColor({ states, onChange }: StateEditorProps) {
  const [chosen, setChosen] = useState(states);
  const [origin, setOrigin] = useState<Rect>();
  const [isOpen, setIsOpen] = useState(false);
  const moreButton = useRef<View>(null);

  const choose = (picked: States) => {
    onChange?.(picked);
    setChosen(picked);
  };
  const openPanel = () =>
    moreButton.current?.measureInWindow((x, y, width, height) => {
      setOrigin({ x, y, width, height });
      setIsOpen(true);
    });

  const color = chosen && getColorFromLevel(getColorSpectrum(chosen));
  const isOn = chosen?.selectOnOff ? !!chosen[OnOff]?.on : undefined;
  return (
    <EditorColumn>
      <View style={[styles.preview, { backgroundColor: color }]} />
      <Text style={styles.caption}>{deviceStrings.selectColor}</Text>
      <View style={styles.rows}>
        <ColorRow
          title={deviceStrings.on}
          color="white"
          isChosen={isOn === true}
          onPress={() => choose(createSwitchedStates(true))}
        />
        <ColorRow
          title={deviceStrings.off}
          color="black"
          isChosen={isOn === false}
          onPress={() => choose(createSwitchedStates(false))}
        />
      </View>
      <View style={styles.rows}>
        {PRESET_COLORS.map((preset) => (
          <ColorRow
            key={preset}
            color={preset}
            isChosen={preset === color}
            onPress={() => choose(createLightStates(true, getLevelFromColor(preset)))}
          />
        ))}
        <PressArea ref={moreButton} onPress={openPanel} style={styles.moreButton}>
          <Text style={styles.moreTitle}>{deviceStrings.moreColor}</Text>
        </PressArea>
      </View>
      <OverlayFromOrigin
        label={deviceStrings.moreColor}
        isOpen={isOpen}
        origin={origin}
        onClose={() => setIsOpen(false)}
      >
        <ColorControlPanel states={chosen} onChangColor={choose} />
      </OverlayFromOrigin>
    </EditorColumn>
  );
}

const ROW_HEIGHT = 55;

const styles = StyleSheet.create({
  // The border keeps black visible on a black page.
  preview: { height: ROW_HEIGHT, borderRadius: 10, borderWidth: 1, borderColor: 'rgba(255, 255, 255, 0.2)' },
  caption: { fontSize: palette.FONT_SIZE_TITLE, color: palette.COLOR_TEXT_NORMAL },
  rows: { gap: 5, borderRadius: 10, overflow: 'hidden' },
  moreButton: {
    height: ROW_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.CARD_BACKGROUND_COLOR,
  },
  moreTitle: { fontSize: palette.FONT_SIZE_TITLE, color: palette.COLOR_TEXT_NORMAL },
});
