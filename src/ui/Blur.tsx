import { BlurView } from 'expo-blur';
import { Animated, StyleSheet } from 'react-native';

interface BlurProps {
  tint?: 'light' | 'dark';
  /** Strength of the blur and of its tint, in percent. */
  amount?: number;
  /**
   * Opacity of the blur. Animate this and not the opacity of a parent, because a blur inside a translucent parent has
   * nothing to blur.
   */
  opacity?: Animated.Value | Animated.AnimatedInterpolation<number>;
}

const AnimatedBlurView = Animated.createAnimatedComponent(BlurView);
/** Strongest light tint on which white text is still readable. */
const LIGHT_AMOUNT = 25;
const DARK_AMOUNT = 80;

/** Fills its parent and blurs the views behind it. */
export function Blur({
  tint = 'light',
  amount = tint === 'light' ? LIGHT_AMOUNT : DARK_AMOUNT,
  opacity,
}: BlurProps) {
  return (
    <AnimatedBlurView
      tint={tint}
      intensity={amount}
      style={[StyleSheet.absoluteFill, styles.untouched, opacity && { opacity }]}
    />
  );
}

const styles = StyleSheet.create({ untouched: { pointerEvents: 'none' } });
