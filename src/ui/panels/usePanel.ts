import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { overlays } from '@/handles/overlays';
import { useNewest } from '@/platform/views/useNewest';
import type { MoreActionHandle } from './MoreAction';

/** Tablets have no panel but this screen's. */
export const publishPanel = (handle: MoreActionHandle | null) => {
  overlays.moreAction = (handle ?? undefined) as typeof overlays.moreAction;
};

/** Shows the bar with what can be done to the chosen devices, while their screen is in front. */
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
