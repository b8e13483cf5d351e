import type { ComponentProps } from 'react';
import type { Animated } from 'react-native';
import { device } from '@/platform/device';

/** Whether transforms and opacity can be animated on the native thread. Browsers don't support that. */
export const nativeDriver = device.platform !== 'web';

/** A view style whose values may be animated. */
export type AnimatedViewStyle = ComponentProps<typeof Animated.View>['style'];
