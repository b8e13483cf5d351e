import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { overlays } from '@/handles/overlays';
import { useNewest } from '@/platform/views/useNewest';
import type { MoreActionHandle } from './MoreAction';

/**
 * Ref callback for the `MoreAction` of a tablet's screen, which `usePanel` then controls. Phones have one bar for the
 * whole app.
 */
export const publishPanel = (handle: MoreActionHandle | null) => {
  overlays.moreAction = (handle ?? undefined) as typeof overlays.moreAction;
};

/** Shows the bar with the actions for the selected devices, as long as `isWanted` is true and the screen is focused. */
export function usePanel(isWanted: boolean, data: Parameters<MoreActionHandle['show']>[0]) {
  const isFocused = useIsFocused();
  const isUp = isWanted && isFocused;
  const newest = useNewest(data);
  useEffect(() => {
    if (!isUp) return;
    overlays.moreAction?.show({ ...newest.current });
    return () => overlays.moreAction?.hide();
  }, [isUp]);
  useEffect(() => {
    if (isUp) overlays.moreAction?.update({ ...newest.current });
  });
}
