import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { navigation } from '@/handles/navigation';
import { addOwnWayBack } from '@/handles/ownWayBack';
import { useNewest } from '@/platform/views/useNewest';

/**
 * Makes the system's back button call the same handler as the header's back arrow. Swiping back is disabled, because it
 * would close the screen without calling the handler.
 */
export function useOwnWayBack(leave?: () => void): void {
  const screen = useContext(NavigationContext);
  const key = useContext(NavigationRouteContext)?.name;
  const newest = useNewest(leave);
  const hasOwn = !!leave;

  useEffect(() => {
    if (!hasOwn || !screen) return;
    screen.setOptions({ gestureEnabled: false });
    return addOwnWayBack({
      isInFront: () => screen.isFocused() && navigation.currentKey() === key,
      leave: () => newest.current?.(),
    });
  }, [hasOwn, screen, key]);
}
