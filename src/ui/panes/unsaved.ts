import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { PlaceContext } from './place';

/** The keys of the screens outside of panes that have something to lose. */
export const unsavedInWindow = new Set<string>();

/**
 * Whoever presses something beside the screen's pane, or its tab, is asked before what was typed or chosen here is
 * dropped.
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
