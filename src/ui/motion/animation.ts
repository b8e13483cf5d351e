import type { ComponentProps } from 'react';
import type { Animated } from 'react-native';
import { device } from '@/platform/device';

/** Phones run transforms and opacity beside the script; a browser has no such driver. */
export const nativeDriver = device.platform !== 'web';

/** A view style whose values may be animated. */
export type AnimatedViewStyle = ComponentProps<typeof Animated.View>['style'];
