import { View } from 'react-native';
import { common } from '@/ui/theme';
import { ColorCircle } from './ColorCircle';
import { ColorPresetButton, ColorPresetRow, PRESET_COLORS } from './ColorPresetRow';
import { CIRCLE_SIZE } from './circleSize';
import { createLightStates, type LightColorProps, useLightColor } from './useLightColor';

const palette = common();
const off = createLightStates(false, '00:00:00:00');

/** Panel for the colour of an RGBW light. It doesn't change the white channel. */
export function ColorRgbwControlPanel({ circleRadius = CIRCLE_SIZE, ...props }: LightColorProps) {
  const { color, isOn, choose, toggle } = useLightColor(props, off);
  return (
    <View style={{ width: circleRadius, pointerEvents: 'box-none' }}>
      <ColorPresetRow isOn={isOn} onSwitch={toggle}>
        {PRESET_COLORS.map((preset) => (
          <ColorPresetButton key={preset} color={preset} onPress={() => choose(preset)} />
        ))}
      </ColorPresetRow>
      <ColorCircle
        size={circleRadius}
        backgroundColor={palette.CIRCLE_BACKGROUND_COLOR}
        color={color}
        onChoose={choose}
      />
    </View>
  );
}
