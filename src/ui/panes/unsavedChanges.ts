import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { PanePositionContext } from './panePosition';

/** Keys of the screens that have unsaved changes and aren't in a pane. */
export const unsavedScreens = new Set<string>();

/**
 * Marks the current screen as having unsaved changes. If the user then presses the tab of the screen, or something
 * outside its pane that would close the screen, the app asks before it discards the changes. By default, the screen's
 * own back arrow discards them without asking.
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
