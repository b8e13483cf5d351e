import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { navigation } from '@/handles/navigation';
import { addOwnWayBack } from '@/handles/ownWayBack';
import { useNewest } from '@/platform/views/useNewest';

/** Makes the phone's back button do what the screen's arrow does. A swipe from the edge would still just close it. */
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
