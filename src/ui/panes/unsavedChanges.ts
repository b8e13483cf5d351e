import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { PanePositionContext } from './panePosition';

/** Keys of the screens outside of panes with unsaved changes. */
export const unsavedScreens = new Set<string>();

/**
 * Marks the current screen as having unsaved changes. If the user then presses its tab, or something beside its pane
 * that would replace it, the app asks before it drops the changes.
 */
export function useUnsavedWarning(isUnsaved: boolean): void {
  const place = useContext(PanePositionContext);
  const unsaved = place ? place.unsaved : unsavedScreens;
  const screen = useContext(NavigationRouteContext)?.key;
  useEffect(() => {
    if (!isUnsaved || !unsaved || !screen) return;
    unsaved.add(screen);
    return () => void unsaved.delete(screen);
  }, [isUnsaved, unsaved, screen]);
}
