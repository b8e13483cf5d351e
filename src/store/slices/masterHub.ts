import type { Flag, HcRecord } from '../types';

/** Whether a flag is set. The cloud and the hubs use 1, "1" or true. */
export const isFlagSet = (flag: Flag | undefined): boolean => Number(flag) === 1;

export const findMasterHub = (hcs: HcRecord[] | undefined): HcRecord | undefined =>
  hcs?.find((hc) => isFlagSet(hc?.is_master));

/** Whether the home can be reached, which is only possible through its master hub. */
export const isMasterConnected = (hcs: HcRecord[] | undefined): boolean =>
  isFlagSet(findMasterHub(hcs)?.is_connect);
