import { useLayoutEffect, useRef, useState } from 'react';
import { Animated, Easing, type View } from 'react-native';
import type { Rect } from '@/shell/overlays';
import { nativeDriver } from './animation';

const MOVE_MS = 300;
/** What appears later than this was not opened by that press. */
const WAITS_MS = 1000;

const departures = new Map<string, { from: Rect; at: number }>();

/** Lets a picture fly from the card that was pressed into the one of the same name on the screen that opens. */
export function useSharedPicture(name: string | undefined) {
  const ref = useRef<View>(null);
  const [{ move, scale }] = useState(() => ({
    move: new Animated.ValueXY({ x: 0, y: 0 }),
    scale: new Animated.ValueXY({ x: 1, y: 1 }),
  }));

  useLayoutEffect(() => {
    if (!name) return;
    // The pressed card may still be measuring itself: its place is known only after this one's.
    ref.current?.measureInWindow((x, y, width, height) => {
      const departure = departures.get(name);
      departures.delete(name);
      if (!departure || performance.now() - departure.at > WAITS_MS || !width || !height) return;
      const { from } = departure;
      move.setValue({
        x: from.x + from.width / 2 - x - width / 2,
        y: from.y + from.height / 2 - y - height / 2,
      });
      scale.setValue({ x: from.width / width, y: from.height / height });
      const arrive = { duration: MOVE_MS, easing: Easing.out(Easing.cubic), useNativeDriver: nativeDriver };
      Animated.parallel([
        Animated.timing(move, { ...arrive, toValue: { x: 0, y: 0 } }),
        Animated.timing(scale, { ...arrive, toValue: { x: 1, y: 1 } }),
      ]).start();
    });
  }, [name, move, scale]);

  const leave = () => {
    if (!name) return;
    ref.current?.measureInWindow((x, y, width, height) =>
      departures.set(name, { from: { x, y, width, height }, at: performance.now() }),
    );
  };
  return {
    ref,
    leave,
    transform: [{ translateX: move.x }, { translateY: move.y }, { scaleX: scale.x }, { scaleY: scale.y }],
  };
}
