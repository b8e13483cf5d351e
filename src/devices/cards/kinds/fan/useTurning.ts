import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { nativeDriver } from '@/ui/animation';

const PERIOD_MS = 4000;

/** Turns a glyph as many times in four seconds as the fan's speed says. */
export function useTurning(speed: number) {
  const [{ turns, style }] = useState(() => {
    const turns = new Animated.Value(0);
    const rotate = turns.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
    return { turns, style: { transform: [{ rotate }] } };
  });
  useEffect(() => {
    turns.setValue(0);
    if (!speed) return;
    const turning = Animated.loop(
      Animated.timing(turns, {
        toValue: speed,
        duration: PERIOD_MS,
        easing: Easing.linear,
        isInteraction: false,
        useNativeDriver: nativeDriver,
      }),
    );
    turning.start();
    return () => turning.stop();
  }, [turns, speed]);
  return style;
}
