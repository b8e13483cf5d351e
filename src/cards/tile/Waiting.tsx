import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { nativeDriver } from '@/ui/motion/animation';

const FADE_MS = 600;

/** Dims its content to and fro. It starts slowly, so that a device that answers at once doesn't flicker. */
export function Waiting({ children }: { children: ReactNode }) {
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const fade = (toValue: number) =>
      Animated.timing(opacity, {
        toValue,
        duration: FADE_MS,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: nativeDriver,
      });
    const breathing = Animated.loop(Animated.sequence([fade(0.3), fade(1)]));
    breathing.start();
    return () => breathing.stop();
  }, [opacity]);
  return <Animated.View style={{ opacity }}>{children}</Animated.View>;
}
