import { View } from 'react-native';
import { ColorCircle } from './ColorCircle';
import { PRESET_COLORS, PresetButton, PresetRow } from './PresetRow';
import { type LightColorProps, lightStates, useLightColor } from './useLightColor';

const off = lightStates(false, '00:00:00:00');

/** The colour of a light that has a white of its own, which stays as it is. */
export function ColorRgbwControlPanel(props: LightColorProps) {
  const { color, isOn, choose, turn } = useLightColor(props, off);
  return (
    <View style={{ pointerEvents: 'box-none' }}>
      <PresetRow isOn={isOn} onSwitch={turn}>
        {PRESET_COLORS.map((preset) => (
          <PresetButton key={preset} color={preset} onPress={() => choose(preset)} />
        ))}
      </PresetRow>
      <ColorCircle color={color} onChoose={choose} />
    </View>
  );
}
