import type { RootState } from '../rootState';
import type { HcRecord } from '../types';

/** Returns how the hub is connected, if the cloud has reported it. */
export const selectStatusHc = ({ authen }: RootState, { hc }: { hc?: HcRecord }) =>
  authen.statusHcs.find(({ mac }) => mac === hc?.mac);
