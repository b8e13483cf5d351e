import { createSelector } from 'reselect';
import type { RootState } from '../rootState';
import type { HcRecord } from '../types';

/** How the hub is linked, as far as the cloud has told. */
export const selectStatusHc = createSelector(
  [({ authen }: RootState) => authen.statusHcs, (_: RootState, { hc }: { hc?: HcRecord }) => hc?.mac],
  (statuses, wanted) => statuses.find(({ mac }) => mac === wanted),
);
