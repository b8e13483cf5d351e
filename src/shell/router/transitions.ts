import type { StackCardInterpolationProps, StackNavigationOptions } from '@react-navigation/stack';
import { Easing } from 'react-native';
import { SPACE_MARGIN_DEVICE } from '@/ui/layout';

const SLIDE_MS = 750;
const DISSOLVE_MS = 300;

/** The screens that don't slide, unless their parameters say otherwise. */
const directions: Record<string, string> = { login: 'fade', roomDetail: 'dissolve' };

const sliding = {
  animation: 'timing',
  config: { duration: SLIDE_MS, easing: Easing.out(Easing.poly(4)) },
} as const;

const slideFromRight = ({ current: { progress }, layouts: { screen } }: StackCardInterpolationProps) => ({
  cardStyle: {
    transform: [{ translateX: progress.interpolate({ inputRange: [0, 1], outputRange: [screen.width, 0] }) }],
  },
});

const shrinkAndFadeIn = ({ current: { progress } }: StackCardInterpolationProps) => ({
  cardStyle: {
    opacity: progress.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, 1, 1] }),
    transform: [{ scale: progress.interpolate({ inputRange: [0, 1], outputRange: [4, 1] }) }],
  },
});

/** The old screen goes before the new one comes, so that they don't show through each other. */
const dissolve = ({ current, next }: StackCardInterpolationProps) => ({
  cardStyle: {
    opacity: next
      ? next.progress.interpolate({ inputRange: [0, 0.5, 1], outputRange: [1, 0, 0] })
      : current.progress.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, 0, 1] }),
  },
});

const changing = { animation: 'timing', config: { duration: DISSOLVE_MS, easing: Easing.linear } } as const;

const dissolving: StackNavigationOptions = {
  animation: 'fade',
  transitionSpec: { open: changing, close: changing },
  cardStyleInterpolator: dissolve,
};

interface CardRoute {
  name: string;
  params?: { direction?: string };
}

/**
 * How a screen comes and goes, by the `direction` among its parameters; the screen below stands still. One without
 * any parameters is there at once, and so is what follows the loading screen: the user has waited enough.
 */
export function transitionConfig({ name, params }: CardRoute, below?: string): StackNavigationOptions {
  if (!params || below === 'loadingInitial') return { animation: 'none' };
  const direction = params.direction ?? directions[name];
  if (direction === 'dissolve') return dissolving;
  return {
    animation: 'slide_from_right',
    transitionSpec: { open: sliding, close: sliding },
    cardStyleInterpolator: direction === 'fade' ? shrinkAndFadeIn : slideFromRight,
  };
}

/** Screens paint their own background, and no shadow shows at their edge while they move. */
export const getSceneStyle = (): StackNavigationOptions => ({
  // In a browser a card would grow with its content instead of letting it scroll.
  cardStyle: { flex: 1, backgroundColor: 'transparent' },
  // An iPhone's screen is closed from its margin. Further in, a finger drags what it lands on.
  gestureResponseDistance: SPACE_MARGIN_DEVICE,
  cardShadowEnabled: false,
  cardOverlayEnabled: false,
});

/** Panes are narrow, and what slides in a part of the screen only looks cut off. */
export const paneCardOptions = (): StackNavigationOptions => ({
  headerShown: false,
  ...getSceneStyle(),
  ...dissolving,
});
