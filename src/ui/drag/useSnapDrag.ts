import { useLayoutEffect, useState } from 'react';
import { Animated, PanResponder, type PanResponderGestureState } from 'react-native';
import { swallowClick } from '@/platform/input/swallowClick';
import { useNewest } from '@/platform/views/useNewest';
import { nativeDriver } from '../motion/animation';

export interface Point {
  x: number;
  y: number;
}

interface SnapDragOptions {
  /** Where the box may rest. */
  points: readonly Point[];
  startsAt: number;
  isEnabled?: boolean;
  onDrag?: (place: Point) => void;
  /** The box has come to rest, after a drag or `snapTo`. */
  onSnap?: (index: number) => void;
}

const DRAG_STARTS_AT = 4;
/** How long a flung box counts as going on. */
const TOSS_MS = 100;
const SPRING = { tension: 200, friction: 16, useNativeDriver: nativeDriver };

/** Lets a box be dragged in both directions, and rests it at the nearest of its points. */
export function useSnapDrag(options: SnapDragOptions) {
  const newest = useNewest(options);

  const [drag] = useState(() => {
    let current = options.startsAt;
    const target = () => newest.current.points[current];
    const place = new Animated.ValueXY(target());
    const snapTo = (index: number) => {
      current = index;
      Animated.spring(place, { ...SPRING, toValue: target() }).start(
        ({ finished }) => finished && newest.current.onSnap?.(index),
      );
    };
    const moved = (dx: number, dy: number): Point => ({ x: target().x + dx, y: target().y + dy });
    const release = (_: unknown, { dx, dy, vx, vy }: PanResponderGestureState) => {
      swallowClick();
      snapTo(nearest(newest.current.points, moved(dx + vx * TOSS_MS, dy + vy * TOSS_MS)));
    };
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) =>
        newest.current.isEnabled !== false && Math.hypot(dx, dy) > DRAG_STARTS_AT,
      onPanResponderMove(_, { dx, dy }) {
        const to = moved(dx, dy);
        place.setValue(to);
        newest.current.onDrag?.(to);
      },
      onPanResponderRelease: release,
      onPanResponderTerminate: release,
    });
    return {
      place,
      panHandlers,
      snapTo,
      /** Without the way there. */
      put(index = current) {
        current = index;
        place.setValue(target());
      },
    };
  });

  // With another size or screen the box's place has moved.
  const places = options.points.map(({ x, y }) => `${x},${y}`).join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the points count by their values
  useLayoutEffect(() => drag.put(), [drag, places]);
  return drag;
}

function nearest(points: readonly Point[], { x, y }: Point): number {
  const distances = points.map((point) => Math.hypot(point.x - x, point.y - y));
  return distances.indexOf(Math.min(...distances));
}
