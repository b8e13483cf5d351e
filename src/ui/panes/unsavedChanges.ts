import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { PanePositionContext } from './panePosition';

/** Route keys of the screens that have unsaved changes and aren't in a pane. */
export const unsavedScreens = new Set<string>();

/**
 * Marks the current screen as having unsaved changes. If the phone's back button, or a press on the active tab or outside
 * the screen's pane, would close the screen, the app asks the user first. The screen's own back arrow doesn't ask.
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
}
