/*
 * Turns a list of numbers into a single SVG path of cubic curves on a gradient background.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Svg, { Path } from 'react-native-svg';

const HEIGHT = 120;
const STROKE = 3;

/** Smooth line through the values, scaled to the highest one. It extends beyond the right edge of the window. */
export function UsageLine({ values }: { values: number[] }) {
  const width = useWindowDimensions().width + 100;
  // If all values are 0, the fallback of 1 avoids 0 / 0, and the line lies flat at y = 117. The
  // highest value reaches y = 3, which leaves room for the stroke.
  const highest = Math.max(...values) || 1;
  const step = width / values.length;
  const points = values.map((value, index) => ({
    x: index * step,
    y: HEIGHT - STROKE - (value / highest) * (HEIGHT - 2 * STROKE),
  }));
  const path = points.map(({ x, y }, index) => {
    if (index === 0) return `M ${x} ${y}`;
    // Both control points lie halfway between two neighbours, each at the height of its own end.
    // The line is therefore horizontal at each point, and the curves join without a corner.
    const middle = x - step / 2;
    return `C ${middle} ${points[index - 1].y} ${middle} ${y} ${x} ${y}`;
  });
  return (
    <LinearGradient colors={['#000', 'transparent']} style={[styles.chart, { width }]}>
      <Svg width={width} height={HEIGHT}>
        <Path d={path.join(' ')} fill="none" stroke="rgba(255, 255, 255, 0.8)" strokeWidth={STROKE} />
      </Svg>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({ chart: { height: HEIGHT } });
