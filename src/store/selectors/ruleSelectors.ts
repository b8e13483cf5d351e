import { createSelector } from 'reselect';
import { RULE_TYPE } from '../automations/ruleForm';
import type { Id, RuleRecord } from '../types';
import { listRuleSelector } from './homeConfigSelectors';

// Types and flags are compared as numbers, because hubs send them as numbers or as strings.

const hasType =
  (...types: number[]) =>
  ({ type }: RuleRecord) =>
    types.includes(Number(type));
const isEnabled = ({ enable }: RuleRecord) => Number(enable) === 1;
/** Whether the rule is one of the user's own. Rules with `security` are created by the arming buttons. */
const isOwn = ({ security }: RuleRecord) => !security;

const createRulesSelector = (...tests: ((rule: RuleRecord) => boolean)[]) =>
  createSelector([listRuleSelector], (rules) => rules.filter((rule) => tests.every((test) => test(rule))));

export const getListRule = createRulesSelector(hasType(RULE_TYPE.rule, RULE_TYPE.security), isOwn);
export const getListRuleNormal = createRulesSelector(hasType(RULE_TYPE.rule));
export const getListRuleSecurity = createRulesSelector(hasType(RULE_TYPE.security), isOwn);
export const getListScene = createRulesSelector(hasType(RULE_TYPE.scene));
export const getListSceneEnable = createRulesSelector(hasType(RULE_TYPE.scene), isEnabled);
export const getListSchedule = createRulesSelector(hasType(RULE_TYPE.schedule));
export const getListRuleAndScene = createRulesSelector((rule) => !hasType(RULE_TYPE.schedule)(rule), isOwn);

/** Whether a security rule has been triggered. */
export const warningRuleSelector = createSelector([getListRuleSecurity], (rules) =>
  rules.some(({ active }) => Number(active) === 1),
);

/**
 * All scenes, enabled ones first. Deliberately sorts the array of `getListScene` itself instead of a copy, so that all
 * lists of scenes have the same order.
 */
export const getListSceneOrder = createSelector(
  [getListScene],
  (scenes) => scenes.sort((a, b) => Number(isEnabled(b)) - Number(isEnabled(a))),
  { devModeChecks: { identityFunctionCheck: 'never' } },
);

interface ChosenScenes {
  listScenes?: readonly { ruleid: Id }[];
}

/** The scenes that can be added to a rule: all except `listScenes`. Without `listScenes`, returns none. */
export const getListSceneWithoutRule = createSelector(
  [getListScene, (_state: unknown, { listScenes }: ChosenScenes) => listScenes],
  (scenes, chosen) => {
    if (!chosen) return [];
    const ids = new Set(chosen.map(({ ruleid }) => String(ruleid)));
    return scenes.filter(({ ruleid }) => !ids.has(String(ruleid)));
  },
);
