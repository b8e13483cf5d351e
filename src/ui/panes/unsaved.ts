import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { PlaceContext } from './place';

/** Whoever presses something beside the screen's pane is asked before what was typed or chosen here is dropped. */
export function useUnsaved(isUnsaved: boolean): void {
  const unsaved = useContext(PlaceContext)?.unsaved;
  const screen = useContext(NavigationRouteContext)?.key;
  useEffect(() => {
    if (!isUnsaved || !unsaved || !screen) return;
    unsaved.add(screen);
    return () => void unsaved.delete(screen);
  }, [isUnsaved, unsaved, screen]);
}
