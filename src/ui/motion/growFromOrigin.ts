import type { Animated } from 'react-native';
import type { Rect } from '@/handles/overlays';
import { device } from '@/platform/device';
import { screenSize } from '../screenSize';

export const SCREEN_CENTER: Rect = {
  x: screenSize.width / 2,
  y: screenSize.height / 2,
  width: 0,
  height: 0,
};

/** Vertical offset of the layer, during the animation and after it. */
const TOP_OFFSET = device.os === 'android' ? -25 : 0;

/**
 * Returns transforms for a full-screen layer. At progress 0 its centre is at the centre of `origin`, and at 1 the layer
 * is in its own place, in both cases shifted by `TOP_OFFSET`.
 */
export function growFromOrigin(progress: Animated.Value, origin: Rect) {
  const interpolate = (from: number, to: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [from, to], extrapolate: 'clamp' });
  return [
    { translateX: interpolate(origin.x + (origin.width - screenSize.width) / 2, 0) },
    { translateY: interpolate(origin.y + (origin.height - screenSize.height) / 2 + TOP_OFFSET, TOP_OFFSET) },
  ];
}
