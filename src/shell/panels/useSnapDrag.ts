import { useLayoutEffect, useMemo, useRef } from 'react';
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

/** Lets a box be dragged, and rests it at the nearest of its points. When the points move, the box goes with them. */
export function useSnapDrag(points: Point[], start: number, onSnap: (index: number) => void) {
  const place = useRef(new Animated.ValueXY(points[start])).current;
  const current = useRef({ index: start, points, onSnap });
  useLayoutEffect(() => {
    const hasMoved = points !== current.current.points;
    current.current = { ...current.current, points, onSnap };
    if (hasMoved) place.setValue(points[current.current.index]);
  });

  return useMemo(() => {
    const snapTo = (index: number) => {
      current.current.index = index;
      Animated.spring(place, { ...SPRING, toValue: current.current.points[index] }).start(
        ({ finished }) => finished && current.current.onSnap(index),
      );
    };
    const moved = ({ dx, dy }: { dx: number; dy: number }): Point => {
      const { points, index } = current.current;
      const isVertical = points.every(({ x }) => x === points[0].x);
      return { x: points[index].x + (isVertical ? 0 : dx), y: points[index].y + dy };
    };
    const release = (_: unknown, { dx, dy, vx, vy }: PanResponderGestureState) =>
      snapTo(nearest(current.current.points, moved({ dx: dx + vx * TOSS_MS, dy: dy + vy * TOSS_MS })));
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.hypot(dx, dy) > DRAG_STARTS_AT,
      onPanResponderMove: (_, by) => place.setValue(moved(by)),
      onPanResponderRelease: release,
      onPanResponderTerminate: release,
    });
    return {
      place,
      panHandlers,
      snapTo,
      /** Without the way there. */
      put(index: number) {
        current.current.index = index;
        place.setValue(current.current.points[index]);
      },
    };
  }, [place]);
}

function nearest(points: Point[], { x, y }: Point): number {
  const distances = points.map((point) => Math.hypot(point.x - x, point.y - y));
  return distances.indexOf(Math.min(...distances));
}
