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
  initialIndex: number;
  isEnabled?: boolean;
  onDrag?: (position: Point) => void;
  /** Called with the index of the point at which the box has come to rest, after a drag or `snapTo`. */
  onSnap?: (index: number) => void;
}

const DRAG_THRESHOLD = 4;
/** When the box is released, its movement is projected this far ahead to find the nearest point. */
const PROJECTION_MS = 100;
const SPRING = { tension: 200, friction: 16, useNativeDriver: nativeDriver };

/** Lets a box be dragged in both directions. When released, it moves to the nearest of its points. */
export function useSnapDrag(options: SnapDragOptions) {
  const latest = useLatestRef(options);

  const [drag] = useState(() => {
    let current = options.initialIndex;
    const getTarget = () => latest.current.points[current];
    const position = new Animated.ValueXY(getTarget());
    const snapTo = (index: number) => {
      current = index;
      Animated.spring(position, { ...SPRING, toValue: getTarget() }).start(
        ({ finished }) => finished && latest.current.onSnap?.(index),
      );
    };
    const getPoint = (dx: number, dy: number): Point => ({ x: getTarget().x + dx, y: getTarget().y + dy });
    const release = (_: unknown, { dx, dy, vx, vy }: PanResponderGestureState) => {
      swallowClick();
      snapTo(findNearest(latest.current.points, getPoint(dx + vx * PROJECTION_MS, dy + vy * PROJECTION_MS)));
    };
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) =>
        latest.current.isEnabled !== false && Math.hypot(dx, dy) > DRAG_THRESHOLD,
      onPanResponderMove(_, { dx, dy }) {
        const to = getPoint(dx, dy);
        position.setValue(to);
        latest.current.onDrag?.(to);
      },
      onPanResponderRelease: release,
      onPanResponderTerminate: release,
    });
    return {
      position,
      panHandlers,
      snapTo,
      /** Moves the box without an animation. */
      moveTo(index = current) {
        current = index;
        position.setValue(getTarget());
      },
    };
  });

  // The points change with the size of the box or the screen, so the box has to follow.
  const pointsKey = options.points.map(({ x, y }) => `${x},${y}`).join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the points are compared by value
  useLayoutEffect(() => drag.moveTo(), [drag, pointsKey]);
  return drag;
}

function findNearest(points: readonly Point[], { x, y }: Point): number {
  const distances = points.map((point) => Math.hypot(point.x - x, point.y - y));
  return distances.indexOf(Math.min(...distances));
}
