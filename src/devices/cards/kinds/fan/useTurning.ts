/*
 * Runs a looping rotation and returns the style that shows it; a new speed or period stops the old
 * loop and starts another.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { nativeDriver } from '@/ui/animation';

/** Turns a glyph as many times in a period as the fan's speed says. */
export function useTurning(speed: number, periodMs = 4000) {
  // Made once, so the loop and the returned style share one value over all renders.
  const [{ turns, style }] = useState(() => {
    const turns = new Animated.Value(0);
    const rotate = turns.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
    return { turns, style: { transform: [{ rotate }] } };
  });
  useEffect(() => {
    // Puts the glyph upright, which is also how it rests at speed 0.
    turns.setValue(0);
    if (!speed) return;
    // At speed 3 the value runs from 0 to 3 in one period, which the interpolation extends to 1080
    // degrees. A whole number of turns ends upright, so the jump back to 0 can't be seen.
    const turning = Animated.loop(
      Animated.timing(turns, {
        toValue: speed,
        duration: periodMs,
        easing: Easing.linear,
        isInteraction: false,
        useNativeDriver: nativeDriver,
      }),
    );
    turning.start();
    return () => turning.stop();
  }, [turns, speed, periodMs]);
  return style;
}
