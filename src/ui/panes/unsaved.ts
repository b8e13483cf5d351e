import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { PlaceContext } from './place';

/** Keys of the screens outside of panes with unsaved changes. */
export const unsavedInWindow = new Set<string>();

/**
 * Marks the current screen as having unsaved changes. If the user then presses its tab, or something beside its pane
 * that would replace it, the app asks before it drops the changes.
 */
export function useUnsaved(isUnsaved: boolean): void {
  const place = useContext(PlaceContext);
  const unsaved = place ? place.unsaved : unsavedInWindow;
  const screen = useContext(NavigationRouteContext)?.key;
  useEffect(() => {
    if (!isUnsaved || !unsaved || !screen) return;
    unsaved.add(screen);
    return () => void unsaved.delete(screen);
  }, [isUnsaved, unsaved, screen]);
}
