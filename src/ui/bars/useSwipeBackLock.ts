import { NavigationContext } from '@react-navigation/native';
import { type ContextType, useContext, useEffect } from 'react';

type Screen = NonNullable<ContextType<typeof NavigationContext>>;

const lockCounts = new WeakMap<Screen, number>();

/** Disables swiping back on the current screen while `isLocked` is true for any of its callers. */
export function useSwipeBackLock(isLocked: boolean): void {
  const screen = useContext(NavigationContext);
  useEffect(() => {
    if (!screen || !isLocked) return;
    changeLockCount(screen, 1);
    return () => changeLockCount(screen, -1);
  }, [screen, isLocked]);
}

function changeLockCount(screen: Screen, difference: 1 | -1): void {
  const count = (lockCounts.get(screen) ?? 0) + difference;
  lockCounts.set(screen, count);
  screen.setOptions({ gestureEnabled: count === 0 });
}
