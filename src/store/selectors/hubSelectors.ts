import type { RootState } from '../rootState';
import type { HcRecord } from '../types';

/** How the hub is linked, as far as the cloud has told. */
export const selectStatusHc = ({ authen }: RootState, { hc }: { hc?: HcRecord }) =>
  authen.statusHcs.find(({ mac }) => mac === hc?.mac);
