import { useLayoutEffect, useState } from 'react';
import { Animated, PanResponder, type PanResponderGestureState } from 'react-native';
import { swallowClick } from '@/platform/input/swallowClick';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { nativeDriver } from '../motion/animation';

export interface Point {
  x: number;
  y: number;
}

interface SnapDragOptions {
  /** Positions at which the box can come to rest. */
  points: readonly Point[];
  startsAt: number;
  isEnabled?: boolean;
  onDrag?: (place: Point) => void;
  /** Called with the index of the point at which the box has come to rest, after a drag or `snapTo`. */
  onSnap?: (index: number) => void;
}

const DRAG_STARTS_AT = 4;
/** How far ahead the movement of a flung box is projected. */
const TOSS_MS = 100;
const SPRING = { tension: 200, friction: 16, useNativeDriver: nativeDriver };

/** Lets a box be dragged in both directions. When released, it moves to the nearest of its points. */
export function useSnapDrag(options: SnapDragOptions) {
  const newest = useLatestRef(options);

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
      /** Moves the box without an animation. */
      put(index = current) {
        current = index;
        place.setValue(target());
      },
    };
  });

  // The points change with the size of the box or the screen, so the box has to follow.
  const places = options.points.map(({ x, y }) => `${x},${y}`).join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the points are compared by value
  useLayoutEffect(() => drag.put(), [drag, places]);
  return drag;
}

function nearest(points: readonly Point[], { x, y }: Point): number {
  const distances = points.map((point) => Math.hypot(point.x - x, point.y - y));
  return distances.indexOf(Math.min(...distances));
}
