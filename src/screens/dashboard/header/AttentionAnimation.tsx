import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { nativeDriver } from '@/ui/motion/animation';

const DURATION_MS = 1200;

// Keyframes: the content shrinks a little, grows, rocks from side to side and comes to rest.
const keyframes = [0, 0.1, 0.2, 0.3, 0.4, 0.5, 0.6, 0.7, 0.8, 0.9, 1];
const scales = [1, 0.9, 0.9, 1.1, 1.1, 1.1, 1.1, 1.1, 1.1, 1.1, 1];
const rotations = [0, -3, -3, 3, -3, 3, -3, 3, -3, 3, 0].map((degrees) => `${degrees}deg`);

/** Rocks its content while `isOn`, to draw the user's attention. */
export function AttentionAnimation({ isOn, children }: { isOn: boolean; children: ReactNode }) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isOn) return;
    const animation = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: DURATION_MS,
        easing: Easing.out(Easing.ease),
        useNativeDriver: nativeDriver,
      }),
    );
    animation.start();
    return () => {
      animation.stop();
      progress.setValue(0);
    };
  }, [isOn, progress]);

  const scale = progress.interpolate({ inputRange: keyframes, outputRange: scales });
  const rotate = progress.interpolate({ inputRange: keyframes, outputRange: rotations });
  return <Animated.View style={{ transform: [{ scale }, { rotate }] }}>{children}</Animated.View>;
}
