import { LayoutAnimation, View } from 'react-native';
import { BLACK_LEVEL } from '@/devices';
import { deviceStrings } from '@/strings';
import { CustomLayoutSpring } from '@/ui/motion/layoutAnimations';
import { ColorBrightness } from './ColorBrightness';
import { ColorCircle } from './ColorCircle';
import { ColorPresetButton, ColorPresetRow, PRESET_COLORS } from './ColorPresetRow';
import { CIRCLE_SIZE } from './circleSize';
import { createLightStates, type LightColorProps, useLightColor } from './useLightColor';

const off = createLightStates(false, BLACK_LEVEL);

/** Panel for a light's colour: presets, a colour wheel and a brightness slider. */
export function ColorControlPanel({ circleRadius = CIRCLE_SIZE, ...props }: LightColorProps) {
  const { color, isOn, choose, toggle } = useLightColor(props, off);
  return (
    <View style={{ width: circleRadius, pointerEvents: 'box-none' }}>
      <ColorPresetRow isOn={isOn} onSwitch={toggle}>
        {PRESET_COLORS.map((preset) => (
          <ColorPresetButton
            key={preset}
            color={preset}
            onPress={() => {
              LayoutAnimation.configureNext(CustomLayoutSpring);
              choose(preset);
            }}
          />
        ))}
      </ColorPresetRow>
      <ColorCircle size={circleRadius} color={color} onChoose={choose} />
      <ColorBrightness title={deviceStrings.lightRGB} color={color} onChoose={choose} />
    </View>
  );
}
