import { isHome } from '@/store/slices/listHome';
import type { Manager } from '../manager.types';

/**
 * Whether the home's master hub is an HC v1 and the message mentions a newer hub or one of its devices. In these homes,
 * newer hubs can be reached only through the cloud.
 */
export function isAboutNewerHub(manager: Manager, message: unknown): boolean {
  if (!manager._isHCv1) return false;
  const { listHome } = manager.getStore().getState();
  const hubs = listHome.find((home) => isHome(home, manager._curentHomeId))?.hcs ?? [];
  // Device ids begin with the MAC address of their hub, in upper or lower case.
  const text = `${JSON.stringify(message)}`.toLowerCase();
  return hubs.some(({ mac, hc_version = 2 }) => Number(hc_version) !== 1 && text.includes(mac.toLowerCase()));
}
