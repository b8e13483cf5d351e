import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { useSwipeBackLock } from '../bars/useSwipeBackLock';
import { PanePositionContext } from '../panes/panePosition';

/** Route keys of the screens that have unsaved changes and aren't in a pane. */
export const unsavedScreens = new Set<string>();

/**
 * Marks the current screen as having unsaved changes. The app then asks the user before it closes the screen, except
 * after a press on the back arrow.
 */
export function useUnsavedWarning(isUnsaved: boolean): void {
  const panePosition = useContext(PanePositionContext);
  const unsaved = panePosition ? panePosition.unsaved : unsavedScreens;
  const screenKey = useContext(NavigationRouteContext)?.key;
  useEffect(() => {
    if (!isUnsaved || !unsaved || !screenKey) return;
    unsaved.add(screenKey);
    return () => void unsaved.delete(screenKey);
  }, [isUnsaved, unsaved, screenKey]);
  // A swipe from the edge is often meant for a slider, and would close the screen without asking.
  useSwipeBackLock(isUnsaved);
}
