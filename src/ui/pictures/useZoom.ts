import { useState } from 'react';
import { Animated, type GestureResponderEvent, PanResponder } from 'react-native';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { nativeDriver } from '../motion/animation';
import { windowSize } from '../screenSize';

interface ZoomHandlers {
  /** Called after a swipe to the side, with 1 for the next picture and -1 for the previous one. */
  onTurn: (by: 1 | -1) => void;
  /** Called after a swipe downwards. */
  onLeave: () => void;
}

const LARGEST = 4;
const DOUBLE_TAP_SCALE = 2.5;
const DOUBLE_TAP_MS = 300;
const TAP_MOVES_UP_TO = 5;
const LEAVES_AFTER = 100;
const TURNS_AFTER = windowSize.width / 6;

const clamp = (value: number, limit: number) => Math.min(Math.max(value, -limit), limit);

/**
 * Gestures of the picture viewer: pinch or double tap to zoom, drag to move. Swipes only work while the picture isn't
 * zoomed.
 */
export function useZoom(handlers: ZoomHandlers) {
  const newest = useLatestRef(handlers);

  const [zoom] = useState(() => {
    const place = new Animated.ValueXY();
    const scale = new Animated.Value(1);
    const now = { x: 0, y: 0, scale: 1 };
    /** State at the start of the gesture. Set again when the number of fingers changes. */
    let from = { ...now, fingers: 0, pageX: 0, pageY: 0, spread: 1 };
    let lastTap = 0;

    const show = (next: typeof now) => {
      Object.assign(now, next);
      place.setValue(next);
      scale.setValue(next.scale);
    };
    const settle = (next: typeof now) => {
      Object.assign(now, next);
      Animated.parallel([
        Animated.spring(place, { toValue: next, useNativeDriver: nativeDriver }),
        Animated.spring(scale, { toValue: next.scale, useNativeDriver: nativeDriver }),
      ]).start();
    };
    const read = ({ nativeEvent }: GestureResponderEvent) => {
      const touches = nativeEvent.touches?.length ? nativeEvent.touches : [nativeEvent];
      const [a, b = a] = touches;
      return {
        fingers: touches.length,
        pageX: (a.pageX + b.pageX) / 2,
        pageY: (a.pageY + b.pageY) / 2,
        spread: Math.hypot(a.pageX - b.pageX, a.pageY - b.pageY) || 1,
      };
    };

    const { panHandlers } = PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderGrant(event) {
        from = { ...now, ...read(event) };
      },
      onPanResponderMove(event) {
        const touch = read(event);
        if (touch.fingers !== from.fingers) from = { ...now, ...touch };
        const grown = touch.fingers > 1 ? (from.scale * touch.spread) / from.spread : from.scale;
        show({
          x: from.x + touch.pageX - from.pageX,
          y: from.y + touch.pageY - from.pageY,
          scale: Math.min(Math.max(grown, 1), LARGEST),
        });
      },
      onPanResponderRelease(_event, { dx, dy }) {
        if (Math.hypot(dx, dy) < TAP_MOVES_UP_TO) {
          const isDouble = Date.now() - lastTap < DOUBLE_TAP_MS;
          lastTap = isDouble ? 0 : Date.now();
          if (isDouble) settle({ x: 0, y: 0, scale: now.scale > 1 ? 1 : DOUBLE_TAP_SCALE });
          return;
        }
        if (now.scale > 1) {
          const { width, height } = windowSize;
          settle({
            x: clamp(now.x, (width * (now.scale - 1)) / 2),
            y: clamp(now.y, (height * (now.scale - 1)) / 2),
            scale: now.scale,
          });
          return;
        }
        settle({ x: 0, y: 0, scale: 1 });
        if (from.fingers > 1) return;
        if (dy > LEAVES_AFTER && dy > Math.abs(dx)) newest.current.onLeave();
        else if (Math.abs(dx) > TURNS_AFTER) newest.current.onTurn(dx < 0 ? 1 : -1);
      },
      onPanResponderTerminate: () => settle({ x: 0, y: 0, scale: 1 }),
    });
    return {
      panHandlers,
      style: { transform: [{ translateX: place.x }, { translateY: place.y }, { scale }] },
      reset: () => show({ x: 0, y: 0, scale: 1 }),
    };
  });
  return zoom;
}
