import { isFlagSet } from '@/store/slices/masterHub';
import type { HomeRecord } from '@/store/types';

export function getMasterHubMac({ hcs }: HomeRecord): string {
  const master = hcs?.findLast(({ is_master }) => isFlagSet(is_master));
  return String(master?.machc || master?.mac || '');
}
