import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { Animated } from 'react-native';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { type AnimatedViewStyle, nativeDriver } from '../motion/animation';
import { useDrag } from './useDrag';

export interface SnapViewHandle {
  snapTo(target: { index: number }): void;
}

export interface SnapViewProps {
  ref?: Ref<SnapViewHandle>;
  children: ReactNode;
  axis: 'x' | 'y';
  /** Offsets at which the view can come to rest. */
  points: readonly number[];
  initialIndex: number;
  /** Whether the view resists being dragged beyond the outermost points. */
  isBounded?: boolean;
  isEnabled?: boolean;
  onDrag?: () => void;
  /** Called with the index of the point at which the view has come to rest, after a drag or `snapTo`. */
  onSnap?: (index: number) => void;
  style?: AnimatedViewStyle;
}

const OVERDRAG_RATIO = 0.1;
const PROJECTION_MS = 100;
const SPRING = {
  stiffness: 260,
  damping: 28,
  mass: 1,
  restDisplacementThreshold: 0.5,
  restSpeedThreshold: 5,
  useNativeDriver: nativeDriver,
};

/** A view that can be dragged along one axis and settles on the nearest of its points. */
export function SnapView({
  ref,
  children,
  axis,
  points,
  initialIndex,
  isBounded = false,
  isEnabled,
  onDrag,
  onSnap,
  style,
}: SnapViewProps) {
  const offset = useRef(new Animated.Value(points[initialIndex])).current;
  const current = useRef({ index: initialIndex, dragFrom: 0, isSnapping: false }).current;
  const latestOnSnap = useLatestRef(onSnap);

  const finishSnap = () => {
    current.isSnapping = false;
    latestOnSnap.current?.(current.index);
  };

  const snapTo = (index: number, velocity = 0) => {
    current.index = index;
    current.isSnapping = true;
    Animated.spring(offset, { ...SPRING, velocity: velocity * 1000, toValue: points[index] }).start(
      ({ finished }) => {
        if (finished) finishSnap();
      },
    );
  };
  useImperativeHandle(ref, () => ({ snapTo: ({ index }) => snapTo(index) }));

  // Moves the view when its points change, for example because its content has grown. This ends a running animation.
  const pointsKey = points.join();
  const latestPoints = useLatestRef(points);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the points are compared by value
  useEffect(() => {
    offset.setValue(latestPoints.current[current.index]);
    if (current.isSnapping) finishSnap();
  }, [pointsKey]);

  const { panHandlers, dragStyle } = useDrag({
    axis,
    isEnabled,
    onStart() {
      current.isSnapping = false;
      current.dragFrom = points[current.index];
      offset.stopAnimation((value) => {
        current.dragFrom = value;
      });
      onDrag?.();
    },
    onMove(distance) {
      const target = current.dragFrom + distance;
      const clamped = Math.min(Math.max(target, Math.min(...points)), Math.max(...points));
      offset.setValue(isBounded ? clamped + (target - clamped) * OVERDRAG_RATIO : target);
    },
    onEnd(distance, velocity) {
      snapTo(findNearest(points, current.dragFrom + distance + velocity * PROJECTION_MS), velocity);
    },
  });

  return (
    <Animated.View
      {...panHandlers}
      style={[
        style,
        isEnabled !== false && dragStyle,
        { transform: [axis === 'x' ? { translateX: offset } : { translateY: offset }] },
      ]}
    >
      {children}
    </Animated.View>
  );
}

function findNearest(points: readonly number[], offset: number): number {
  const distances = points.map((point) => Math.abs(point - offset));
  return distances.indexOf(Math.min(...distances));
}
