import { useAppSelector } from '@/store/hooks';
import { isTablet, tabbarHeightContain } from '@/ui/layout';
import { PLAYER_BAR_HEIGHT } from '../player/playerBarHeight';

/** What the tab bar and the player cover of a page's end. */
export function useRoomBelow(): number {
  const hasPlayer = useAppSelector(({ speakers }) => !!speakers.speakerSelect);
  return (isTablet ? 0 : tabbarHeightContain) + (hasPlayer ? PLAYER_BAR_HEIGHT : 0);
}
