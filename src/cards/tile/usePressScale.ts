import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { device } from '@/platform/device';
import { nativeDriver } from '@/ui/motion/animation';

const PRESSED_SCALE = 1.3;

/** Makes a tile grow while it is pressed. iOS only, because elsewhere the press feedback is visible enough. */
export function usePressScale(isOn: boolean) {
  const [scale] = useState(() => (device.os === 'ios' && isOn ? new Animated.Value(1) : undefined));
  const isPressed = useRef(false);

  const spring = (pressed: boolean) => {
    if (!scale || isPressed.current === pressed) return;
    isPressed.current = pressed;
    const toValue = pressed ? PRESSED_SCALE : 1;
    Animated.spring(scale, { toValue, tension: 200, friction: 7, useNativeDriver: nativeDriver }).start();
  };
  // Runs after every render on purpose: a pressed tile returns to its normal size when its content changes.
  useEffect(() => spring(false));

  const release = () => spring(false);
  return {
    release,
    handlers: scale && { onPressIn: () => spring(true), onPressOut: release },
    style: scale && { transform: [{ scale }] },
  };
}
