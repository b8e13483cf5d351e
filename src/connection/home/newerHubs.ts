import { isHome } from '@/store/slices/listHome';
import type { Manager } from '../manager.types';

/**
 * Whether a message, or a part of one, is about a newer hub in the home of an HC v1 hub, or about a device of such a hub.
 * Only the cloud reaches those.
 */
export function isAboutNewerHub(manager: Manager, message: unknown): boolean {
  if (!manager._isHCv1) return false;
  const { listHome } = manager.getStore().getState();
  const hubs = listHome.find((home) => isHome(home, manager._curentHomeId))?.hcs ?? [];
  // Ids of devices begin with the MAC of their hub, not always in the same case.
  const text = `${JSON.stringify(message)}`.toLowerCase();
  return hubs.some(({ mac, hc_version = 2 }) => Number(hc_version) !== 1 && text.includes(mac.toLowerCase()));
}
