import { type ColorValue, StyleSheet, View } from 'react-native';
import { hsv2Hex } from '@/devices';
import { common } from '@/ui/theme';
import { ColorWheel } from './ColorWheel';

const palette = common();

interface ColorCircleProps {
  size: number;
  backgroundColor?: ColorValue;
  /** Colour as "#rrggbb", like the one passed to `onChoose`. */
  color: string;
  onChoose: (color: string) => void;
}

/** Colour wheel with a glowing edge around it. */
export function ColorCircle({
  size,
  backgroundColor = 'rgba(0, 0, 0, 0.2)',
  color,
  onChoose,
}: ColorCircleProps) {
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <View style={[styles.circle, circle, { backgroundColor }]}>
      <View style={[styles.light, circle]} />
      <ColorWheel
        padding={68}
        style={circle}
        initialColor={color}
        onColorChange={(picked) => onChoose(hsv2Hex(picked))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center' },
  light: {
    position: 'absolute',
    boxShadow: `0 0 20px ${palette.BACKGROUND_COLOR_BUTTON_ACTIVE}`,
    opacity: 0.6,
    pointerEvents: 'none',
  },
});
