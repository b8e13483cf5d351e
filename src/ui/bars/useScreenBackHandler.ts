import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { navigation } from '@/handles/navigation';
import { addScreenBackHandler } from '@/handles/screenBackHandler';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { useSwipeBackLock } from './useSwipeBackLock';

/**
 * Makes the system's back button call the same handler as the header's back arrow. Swiping back is disabled, because it
 * would close the screen without calling the handler.
 */
export function useScreenBackHandler(handler?: () => void): void {
  const screen = useContext(NavigationContext);
  const key = useContext(NavigationRouteContext)?.name;
  const latest = useLatestRef(handler);
  const hasHandler = !!handler;

  useEffect(() => {
    if (!hasHandler || !screen) return;
    return addScreenBackHandler({
      isInFront: () => screen.isFocused() && navigation.currentKey() === key,
      goBack: () => latest.current?.(),
    });
  }, [hasHandler, screen, key]);
  useSwipeBackLock(hasHandler);
}
