import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { nativeDriver } from '@/ui/motion/animation';

const RUN_MS = 1200;

// The content shrinks a little, grows, rocks from side to side and comes to rest.
const moments = [0, 0.1, 0.2, 0.3, 0.4, 0.5, 0.6, 0.7, 0.8, 0.9, 1];
const scales = [1, 0.9, 0.9, 1.1, 1.1, 1.1, 1.1, 1.1, 1.1, 1.1, 1];
const turns = [0, -3, -3, 3, -3, 3, -3, 3, -3, 3, 0].map((degrees) => `${degrees}deg`);

/** Rocks its content while `isOn`, to draw the user's attention. */
export function AttentionAnimation({ isOn, children }: { isOn: boolean; children: ReactNode }) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isOn) return;
    const rocking = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: RUN_MS,
        easing: Easing.out(Easing.ease),
        useNativeDriver: nativeDriver,
      }),
    );
    rocking.start();
    return () => {
      rocking.stop();
      progress.setValue(0);
    };
  }, [isOn, progress]);

  const scale = progress.interpolate({ inputRange: moments, outputRange: scales });
  const rotate = progress.interpolate({ inputRange: moments, outputRange: turns });
  return <Animated.View style={{ transform: [{ scale }, { rotate }] }}>{children}</Animated.View>;
}
