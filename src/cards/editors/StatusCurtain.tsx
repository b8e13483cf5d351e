import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { arrayLevel, DEVICE_TRAIT, getIconCurtain, getLevelFromValue } from '@/devices';
import type { States } from '@/store/types';
import { deviceStrings } from '@/strings';
import { Icon } from '@/ui/Icon';
import { Row } from '@/ui/rows';
import { common } from '@/ui/theme';
import type { StateEditorProps } from '../StateEditorProps';
import { EditorColumn } from './EditorColumn';
import { SteppedSlider } from './SteppedSlider';

const { OpenClose, StartStop, Level } = DEVICE_TRAIT;
const palette = common();

const createLevelStates = (level: number): States => ({
  [OpenClose]: { open: false },
  [StartStop]: { start: false },
  [Level]: { level },
});

interface StatusCurtainProps extends StateEditorProps {
  /** Width of the page around the editor, including the page's margins. */
  widthContent?: number;
  /** The width of the slider's track. */
  width?: number;
  /** Number of levels to choose from, starting at fully open. */
  numberLevel?: number;
}

/** Editor for how far a curtain closes. */
export function StatusCurtain({
  device = {},
  states,
  widthContent,
  width,
  numberLevel = arrayLevel.length,
  onChange,
}: StatusCurtainProps) {
  const [chosen, setChosen] = useState(states);
  const level = chosen?.[Level]?.level;

  return (
    <EditorColumn>
      <Row
        borderRadius
        style={!!widthContent && { width: widthContent - 32, alignSelf: 'center' }}
        leftTitle={deviceStrings.statusDevice}
        rightTitle={level === undefined ? undefined : `${deviceStrings.levelTitle} ${Number(level)}`}
      />
      <View style={styles.picture}>
        <Icon name={getIconCurtain(device, chosen)} size={240} color={palette.DEVICE_ICON_COLOR_ACTIVE2} />
      </View>
      <SteppedSlider
        label={deviceStrings.levelTitle}
        width={width}
        stops={arrayLevel.slice(0, numberLevel)}
        initialStop={Math.min(getLevelFromValue(level), numberLevel - 1)}
        onStop={(stop) => {
          const picked = createLevelStates(arrayLevel[stop]);
          onChange?.(picked);
          setChosen(picked);
        }}
      />
    </EditorColumn>
  );
}

const styles = StyleSheet.create({ picture: { alignItems: 'center' } });
