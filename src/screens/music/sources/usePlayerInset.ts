import { useAppSelector } from '@/store/hooks';
import { isTablet, tabbarHeightContain } from '@/ui/layout';
import { PLAYER_BAR_HEIGHT } from '../player/playerBarHeight';

/** Returns the height that the tab bar and the player cover at the bottom of a page. */
export function usePlayerInset(): number {
  const hasPlayer = useAppSelector(({ speakers }) => !!speakers.speakerSelect);
  return (isTablet ? 0 : tabbarHeightContain) + (hasPlayer ? PLAYER_BAR_HEIGHT : 0);
}
