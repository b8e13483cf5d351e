import { useState } from 'react';
import { LayoutAnimation, View } from 'react-native';
import { BLACK_LEVEL, getColorFromLevel, getLevelFromColor } from '@/devices';
import { CustomLayoutSpring } from '@/ui/motion/layoutAnimations';
import { common } from '@/ui/theme';
import { ColorBrightness } from '../kinds/colour/ColorBrightness';
import { ColorCircle } from '../kinds/colour/ColorCircle';
import { ColorPresetButton, ColorPresetRow, PRESET_COLORS } from '../kinds/colour/ColorPresetRow';
import { CIRCLE_SIZE } from '../kinds/colour/circleSize';
import type { LegacyCardValue } from './LegacyCardValue';

interface LegacyColorPanelProps {
  val?: LegacyCardValue;
  /** Diameter (not radius) of the circle around the wheel, and width of the panel. */
  circleRadius?: number;
  statusTitle?: string;
  onChangColor?: (value: LegacyCardValue) => void;
}

const palette = common();
const BLACK = '#000000';
export const off: LegacyCardValue = { state: 'off', rgb: BLACK_LEVEL };

/** Colour panel of the older cards. Only the last preset is visible until a press on it shows the others. */
export function LegacyColorPanel({
  val = off,
  circleRadius = CIRCLE_SIZE,
  statusTitle = 'Brightness',
  onChangColor,
}: LegacyColorPanelProps) {
  const [value, setValue] = useState(val);
  const [previous, setPrevious] = useState(val);
  const [isExpanded, setIsExpanded] = useState(false);
  if (previous !== val) {
    setPrevious(val);
    setValue(val);
  }

  const choose = (color: string) => {
    const chosen = { state: color === BLACK ? 'off' : 'on', rgb: getLevelFromColor(color) };
    onChangColor?.(chosen);
    setValue(chosen);
  };
  const color = getColorFromLevel(value.rgb);
  return (
    <View style={{ width: circleRadius, pointerEvents: 'box-none' }}>
      <ColorPresetRow isOn={color !== BLACK} onSwitch={() => choose(BLACK)}>
        {PRESET_COLORS.map((preset, index) =>
          isExpanded || index === PRESET_COLORS.length - 1 ? (
            <ColorPresetButton
              key={preset}
              color={preset}
              onPress={() => {
                LayoutAnimation.configureNext(CustomLayoutSpring);
                if (isExpanded) choose(preset);
                setIsExpanded(!isExpanded);
              }}
            />
          ) : (
            <View key={preset} style={{ width: 45 }} />
          ),
        )}
      </ColorPresetRow>
      <ColorCircle
        size={circleRadius}
        backgroundColor={palette.CIRCLE_BACKGROUND_COLOR}
        color={color}
        onChoose={choose}
      />
      <ColorBrightness title={statusTitle} color={color} onChoose={choose} />
    </View>
  );
}
