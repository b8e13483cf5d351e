import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { overlays } from '@/handles/overlays';
import { useLatestRef } from '@/platform/views/useLatestRef';
import type { MoreActionHandle } from './MoreAction';

/**
 * Ref callback for the `MoreAction` bar that a screen renders on tablets. `useMoreAction` then controls that bar.
 * Phones have one bar for the whole app.
 */
export const registerMoreAction = (handle: MoreActionHandle | null) => {
  overlays.moreAction = (handle ?? undefined) as typeof overlays.moreAction;
};

/** Shows the bar with the actions for the selected devices while `isEnabled` is true and the screen is focused. */
export function useMoreAction(isEnabled: boolean, data: Parameters<MoreActionHandle['show']>[0]) {
  const isFocused = useIsFocused();
  const isVisible = isEnabled && isFocused;
  const latest = useLatestRef(data);
  useEffect(() => {
    if (!isVisible) return;
    overlays.moreAction?.show({ ...latest.current });
    return () => overlays.moreAction?.hide();
  }, [isVisible]);
  useEffect(() => {
    if (isVisible) overlays.moreAction?.update({ ...latest.current });
  });
}
