import { useLayoutEffect, useState } from 'react';
import { Animated, PanResponder, type PanResponderGestureState } from 'react-native';
import { device } from '@/platform/device';
import { tabbarHeightContain } from '@/store/appUtils';
import { nativeDriver } from './animation';
import { screenSize } from './screenSize';

const canDrag = device.os === 'ios';
const DRAG_STARTS_AT = 4;
const HOME = 7;
const SPRING = { tension: 200, friction: 16, useNativeDriver: nativeDriver };

/** Keeps a box of this size at one of ten places along the left and right edges; iPhones let it be dragged. */
export function useEdgeDrag(width: number, height: number) {
  const [box] = useState(makeBox);
  useLayoutEffect(() => box.resize(width, height), [box, width, height]);
  return box;
}

function makeBox() {
  const place = new Animated.ValueXY();
  let points = edgePoints(0, 0);
  let point = HOME;

  const settle = (target: number) => {
    point = target;
    Animated.spring(place, { ...SPRING, toValue: points[target] }).start();
  };
  const moved = ({ dx, dy }: PanResponderGestureState) => ({
    x: points[point].x + dx,
    y: points[point].y + dy,
  });
  const release = (_: unknown, by: PanResponderGestureState) => settle(nearest(points, moved(by)));

  return {
    translate: place.getTranslateTransform(),
    panHandlers: PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => canDrag && Math.hypot(dx, dy) > DRAG_STARTS_AT,
      onPanResponderMove: (_, by) => place.setValue(moved(by)),
      onPanResponderRelease: release,
      onPanResponderTerminate: release,
    }).panHandlers,
    resize(width: number, height: number) {
      points = edgePoints(width, height);
      place.setValue(points[point]);
    },
    goHome: () => settle(HOME),
  };
}

interface Point {
  x: number;
  y: number;
}

/** From top to bottom, left before right. */
function edgePoints(width: number, height: number): Point[] {
  const { width: screenWidth, height: screenHeight } = screenSize;
  return [
    tabbarHeightContain,
    screenHeight / 4,
    screenHeight / 2,
    (screenHeight * 3) / 4,
    screenHeight - height - tabbarHeightContain,
  ].flatMap((y) => [
    { x: 0, y },
    { x: screenWidth - width, y },
  ]);
}

function nearest(points: Point[], { x, y }: Point): number {
  const distances = points.map((point) => Math.hypot(point.x - x, point.y - y));
  return distances.indexOf(Math.min(...distances));
}
