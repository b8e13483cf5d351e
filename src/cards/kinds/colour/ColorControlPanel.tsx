import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { deviceStrings } from '@/strings';
import { CustomLayoutSpring } from '@/ui/motion/layoutAnimations';
import { ColorBrightness } from './ColorBrightness';
import { ColorCircle } from './ColorCircle';
import { PRESET_COLORS, PresetButton, PresetRow } from './PresetRow';
import { type LightColorProps, lightStates, useLightColor } from './useLightColor';

const off = lightStates(false, '00:00:00');

/** A light's colour: five to choose from, all of them on a wheel, and how bright. */
export function ColorControlPanel(props: LightColorProps) {
  const { color, isOn, choose, turn } = useLightColor(props, off);
  return (
    <View style={styles.panel}>
      <PresetRow isOn={isOn} onSwitch={turn}>
        {PRESET_COLORS.map((preset) => (
          <PresetButton
            key={preset}
            color={preset}
            onPress={() => {
              LayoutAnimation.configureNext(CustomLayoutSpring);
              choose(preset);
            }}
          />
        ))}
      </PresetRow>
      <ColorCircle color={color} onChoose={choose} />
      <ColorBrightness title={deviceStrings.lightRGB} color={color} onChoose={choose} />
    </View>
  );
}

const styles = StyleSheet.create({ panel: { alignItems: 'center', pointerEvents: 'box-none' } });
