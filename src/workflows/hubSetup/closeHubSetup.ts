import { navigation, type RouteKey } from '@/handles/navigation';
import { device } from '@/platform/device';

/** Closes all steps of a hub's set-up and returns to the screen where it began. */
export function closeHubSetup(fromScene?: string): void {
  // On tablets the home's editor is a part of the list of homes.
  const start = device.isTablet && fromScene === 'editHome' ? 'listHome' : fromScene;
  if (start) navigation.jump(start as RouteKey);
  else navigation.back();
}
