import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { overlays } from '@/handles/overlays';
import { useLatestRef } from '@/platform/views/useLatestRef';
import type { MoreActionHandle } from './MoreAction';

/**
 * Ref callback for the `MoreAction` of a tablet's screen, which `useActionPanel` then controls. Phones have one bar for the
 * whole app.
 */
export const registerActionPanel = (handle: MoreActionHandle | null) => {
  overlays.moreAction = (handle ?? undefined) as typeof overlays.moreAction;
};

/** Shows the bar with the actions for the selected devices, as long as `isWanted` is true and the screen is focused. */
export function useActionPanel(isWanted: boolean, data: Parameters<MoreActionHandle['show']>[0]) {
  const isFocused = useIsFocused();
  const isUp = isWanted && isFocused;
  const newest = useLatestRef(data);
  useEffect(() => {
    if (!isUp) return;
    overlays.moreAction?.show({ ...newest.current });
    return () => overlays.moreAction?.hide();
  }, [isUp]);
  useEffect(() => {
    if (isUp) overlays.moreAction?.update({ ...newest.current });
  });
}
