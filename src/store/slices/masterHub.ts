import type { Flag, HcRecord } from '../types';

/** Peers write a set flag as 1, "1" or true. */
export const isSet = (flag: Flag | undefined): boolean => Number(flag) === 1;

export const findMasterHub = (hcs: HcRecord[] | undefined): HcRecord | undefined =>
  hcs?.find((hc) => isSet(hc?.is_master));

/** Whether the home can be reached: through its master hub alone. */
export const isMasterConnected = (hcs: HcRecord[] | undefined): boolean =>
  isSet(findMasterHub(hcs)?.is_connect);
