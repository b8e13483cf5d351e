import { StyleSheet, View } from 'react-native';
import { hsv2Hex } from '@/devices';
import { common } from '@/ui/theme';
import { ColorWheel } from './ColorWheel';
import { CIRCLE_SIZE } from './circleSize';

const palette = common();

interface ColorCircleProps {
  /** "#rrggbb", as what is chosen. */
  color: string;
  onChoose: (color: string) => void;
}

/** The colour wheel in a circle of light. */
export const ColorCircle = ({ color, onChoose }: ColorCircleProps) => (
  <View style={styles.circle}>
    <View style={styles.light} />
    <ColorWheel padding={68} initialColor={color} onColorChange={(picked) => onChoose(hsv2Hex(picked))} />
  </View>
);

const styles = StyleSheet.create({
  circle: {
    width: CIRCLE_SIZE,
    height: CIRCLE_SIZE,
    borderRadius: CIRCLE_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.2)',
  },
  light: {
    ...StyleSheet.absoluteFill,
    borderRadius: CIRCLE_SIZE / 2,
    boxShadow: `0 0 20px ${palette.BACKGROUND_COLOR_BUTTON_ACTIVE}`,
    opacity: 0.6,
    pointerEvents: 'none',
  },
});
