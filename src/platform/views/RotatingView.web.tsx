import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { RotatingViewProps } from './RotatingView.types';

/** Rotates its content with a CSS animation, which browsers pause while it isn't visible. */
export const RotatingView = ({ speed, periodMs = 4000, size, children }: RotatingViewProps) => (
  <View
    style={[
      styles.square,
      { width: size, height: size },
      speed > 0 && [styles.turning, { animationDuration: `${periodMs / speed}ms` } as ViewStyle],
    ]}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({
  square: { alignItems: 'center', justifyContent: 'center' },
  turning: {
    animationKeyframes: [{ from: { transform: 'rotate(0deg)' }, to: { transform: 'rotate(360deg)' } }],
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  } as ViewStyle,
});
