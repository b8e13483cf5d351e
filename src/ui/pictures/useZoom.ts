/*
 * Turns touches into the offset and scale of a picture, and into calls for the next picture or for
 * closing. A gesture begins with a snapshot in `start`, each move computes the transform from that
 * snapshot, and the release decides whether it was a tap, a drag of a zoomed picture or a swipe.
 * `current` mirrors the animated values in plain numbers, so every change has to go through
 * `setTransform` or `animateTo`.
 */
import { useState } from 'react';
import { Animated, type GestureResponderEvent, PanResponder } from 'react-native';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { nativeDriver } from '../motion/animation';
import { windowSize } from '../screenSize';

interface ZoomHandlers {
  /** Called after a swipe to the side, with 1 for the next picture and -1 for the previous one. */
  onChangePicture: (by: 1 | -1) => void;
  /** Called after a swipe downwards. */
  onClose: () => void;
}

const MAX_SCALE = 4;
const DOUBLE_TAP_SCALE = 2.5;
const DOUBLE_TAP_MS = 300;
const MAX_TAP_DISTANCE = 5;
const CLOSE_DISTANCE = 100;
/**
 * Computed once, when the module loads: 65 for a window 390 wide.
 */
const SWIPE_DISTANCE = windowSize.width / 6;

const clamp = (value: number, limit: number) => Math.min(Math.max(value, -limit), limit);

/**
 * Gestures of the picture viewer: pinch or double tap to zoom, drag to move. Swipes only work while the picture isn't
 * zoomed.
 */
export function useZoom(handlers: ZoomHandlers) {
  const latest = useLatestRef(handlers);

  // Created once, so the animated values and the last tap survive renders. The handlers are read
  // through `latest`, or the first render's callbacks would be called forever.
  const [zoom] = useState(() => {
    const position = new Animated.ValueXY();
    const scale = new Animated.Value(1);
    const current = { x: 0, y: 0, scale: 1 };
    /** State at the start of the gesture. Set again when the number of fingers changes. */
    let start = { ...current, fingers: 0, pageX: 0, pageY: 0, spread: 1 };
    let lastTap = 0;

    const setTransform = (next: typeof current) => {
      Object.assign(current, next);
      position.setValue(next);
      scale.setValue(next.scale);
    };
    // `current` takes the target values at once, so a gesture that begins during the spring
    // computes from where the picture is heading.
    const animateTo = (next: typeof current) => {
      Object.assign(current, next);
      Animated.parallel([
        Animated.spring(position, { toValue: next, useNativeDriver: nativeDriver }),
        Animated.spring(scale, { toValue: next.scale, useNativeDriver: nativeDriver }),
      ]).start();
    };
    const readTouches = ({ nativeEvent }: GestureResponderEvent) => {
      const touches = nativeEvent.touches?.length ? nativeEvent.touches : [nativeEvent];
      // With one finger, `b` is `a`: the midpoint is that finger, and the spread of 0 becomes 1 so
      // that it can be a divisor. Fingers after the second don't affect midpoint or spread.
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
        start = { ...current, ...readTouches(event) };
      },
      onPanResponderMove(event) {
        const touch = readTouches(event);
        // A second finger at 300 beside one at 100 moves the midpoint to 200. A fresh start keeps
        // the picture from jumping by that 100.
        if (touch.fingers !== start.fingers) start = { ...current, ...touch };
        // Fingers that go from 100 to 150 apart turn scale 1 into 1.5.
        const pinchedScale = touch.fingers > 1 ? (start.scale * touch.spread) / start.spread : start.scale;
        setTransform({
          x: start.x + touch.pageX - start.pageX,
          y: start.y + touch.pageY - start.pageY,
          scale: Math.min(Math.max(pinchedScale, 1), MAX_SCALE),
        });
      },
      onPanResponderRelease(_event, { dx, dy }) {
        if (Math.hypot(dx, dy) < MAX_TAP_DISTANCE) {
          const isDouble = Date.now() - lastTap < DOUBLE_TAP_MS;
          // Zero after a double tap, so that a quick third tap begins a new pair.
          lastTap = isDouble ? 0 : Date.now();
          if (isDouble) animateTo({ x: 0, y: 0, scale: current.scale > 1 ? 1 : DOUBLE_TAP_SCALE });
          return;
        }
        if (current.scale > 1) {
          const { width, height } = windowSize;
          // Keeps the edges of the zoomed area from being dragged inside the window. At width 400
          // and scale 2.5 it overhangs by 300 on each side, so `x` stays within -300 and 300.
          animateTo({
            x: clamp(current.x, (width * (current.scale - 1)) / 2),
            y: clamp(current.y, (height * (current.scale - 1)) / 2),
            scale: current.scale,
          });
          return;
        }
        // Starts before the callbacks, so the picture also springs back when there is no next one.
        animateTo({ x: 0, y: 0, scale: 1 });
        if (start.fingers > 1) return;
        // Closing needs a drag that is more downward than sideways. Otherwise the sideways
        // distance decides, and a swipe to the left, with negative `dx`, asks for the next
        // picture.
        if (dy > CLOSE_DISTANCE && dy > Math.abs(dx)) latest.current.onClose();
        else if (Math.abs(dx) > SWIPE_DISTANCE) latest.current.onChangePicture(dx < 0 ? 1 : -1);
      },
      onPanResponderTerminate: () => animateTo({ x: 0, y: 0, scale: 1 }),
    });
    return {
      panHandlers,
      style: { transform: [{ translateX: position.x }, { translateY: position.y }, { scale }] },
      reset: () => setTransform({ x: 0, y: 0, scale: 1 }),
    };
  });
  return zoom;
}
