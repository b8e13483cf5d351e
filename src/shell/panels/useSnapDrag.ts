import { useRef, useState } from 'react';
import { Animated, PanResponder, type PanResponderGestureState } from 'react-native';
import { nativeDriver } from '@/ui/animation';

export interface Point {
  x: number;
  y: number;
}

const DRAG_STARTS_AT = 4;
/** How long a flung box counts as going on. */
const TOSS_MS = 100;
const SPRING = { tension: 200, friction: 16, useNativeDriver: nativeDriver };

/** Lets a box be dragged in both directions, and rests it at the nearest of its points. These never change. */
export function useSnapDrag(points: Point[], start: number, onSnap: (index: number) => void) {
  const newestOnSnap = useRef(onSnap);
  newestOnSnap.current = onSnap;

  const [drag] = useState(() => {
    const place = new Animated.ValueXY(points[start]);
    let current = start;
    const snapTo = (index: number) => {
      current = index;
      Animated.spring(place, { ...SPRING, toValue: points[index] }).start(
        ({ finished }) => finished && newestOnSnap.current(index),
      );
    };
    const moved = (dx: number, dy: number): Point => ({
      x: points[current].x + dx,
      y: points[current].y + dy,
    });
    const release = (_: unknown, { dx, dy, vx, vy }: PanResponderGestureState) =>
      snapTo(nearest(points, moved(dx + vx * TOSS_MS, dy + vy * TOSS_MS)));
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.hypot(dx, dy) > DRAG_STARTS_AT,
      onPanResponderMove: (_, { dx, dy }) => place.setValue(moved(dx, dy)),
      onPanResponderRelease: release,
      onPanResponderTerminate: release,
    });
    return {
      place,
      panHandlers,
      snapTo,
      /** Without the way there. */
      put(index: number) {
        current = index;
        place.setValue(points[index]);
      },
    };
  });
  return drag;
}

function nearest(points: Point[], { x, y }: Point): number {
  const distances = points.map((point) => Math.hypot(point.x - x, point.y - y));
  return distances.indexOf(Math.min(...distances));
}
