import { LayoutAnimation, type LayoutAnimationConfig } from 'react-native';

const { Types, Properties } = LayoutAnimation;

/**
 * Pass this or `CustomLayoutLinear` to `LayoutAnimation.configureNext` right before a state change. Removed views
 * disappear at once.
 */
export const CustomLayoutSpring: LayoutAnimationConfig = {
  duration: 400,
  create: { type: Types.spring, property: Properties.scaleXY, springDamping: 0.7 },
  update: { type: Types.spring, springDamping: 0.7 },
};

export const CustomLayoutLinear: LayoutAnimationConfig = {
  duration: 300,
  create: { type: Types.easeInEaseOut, property: Properties.opacity },
  update: { type: Types.easeInEaseOut },
};
