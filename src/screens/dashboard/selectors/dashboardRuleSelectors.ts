/*
 * Provides the dashboard's selectors for cameras and security rules. `warningRuleSelector` builds
 * on `getListRuleSecurity` and is true once a single rule has `active` equal to 1, as number or
 * string.
 */
import { createSelector } from 'reselect';
import type { RootState } from '@/store/rootState';
import type { CameraRecord } from '@/store/types';
import { getListRuleSecurity, listRuleSelector } from './ruleSelectors';

export { getListRuleSecurity, listRuleSelector };

export const camerasSelector = (state: RootState): CameraRecord[] => state.homeConfig.cameras;
export const getAllCameras = camerasSelector;

/** Whether a security rule has gone off. */
export const warningRuleSelector = createSelector([getListRuleSecurity], (rules) =>
  rules.some(({ active }) => Number(active) === 1),
);
