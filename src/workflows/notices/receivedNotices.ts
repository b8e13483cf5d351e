import { select } from 'redux-saga/effects';
import { getOwnValue } from '@/devices/keyTable';
import { showBanner } from '@/handles/feedback';
import type { NotifyEntry } from '@/store/actions/statusActions';
import type { ActionOf } from '@/store/appAction';
import { getArmedPlaceName } from '@/store/automations/alarmRules';
import { RULE_TYPE } from '@/store/automations/ruleForm';
import { parseNotices } from '@/store/protocol/recordParsers';
import type { RootState } from '@/store/rootState';
import type { RuleRecord } from '@/store/types';
import { commonStrings } from '@/strings';

type Kind = 'success' | 'warning' | 'error';
type Notice = [kind: Kind, text: string | undefined];

/** Shows a banner for each entry that has a message. */
export function* showNotices({ payload }: ActionOf<'received-notify'>) {
  const rules: RuleRecord[] = yield select(({ homeConfig }: RootState) => homeConfig.rules);
  for (const entry of parseNotices(payload)) {
    const [type, text] = getNotice(entry, rules) ?? [];
    showBanner(text, { type });
  }
}

function getNotice(entry: NotifyEntry, rules: RuleRecord[]): Notice | undefined {
  const { ruleid, errorCode, errorMessage, content, type = '' } = entry;
  if (ruleid) {
    const rule = rules.find((one) => String(one.ruleid) === String(ruleid));
    if (rule) return getRuleNotice(rule, hasSucceeded(entry));
    return hasSucceeded(entry) ? undefined : ['warning', errorMessage];
  }
  if (errorCode) return ['error', getOwnValue(commonStrings.statusCodes, errorCode) ?? errorMessage];
  if (type.includes('err')) return ['error', content];
  return [type.includes('warn') ? 'warning' : 'success', content];
}

const hasSucceeded = ({ status }: NotifyEntry): boolean => String(status) === '1';

function getRuleNotice({ type, name, security }: RuleRecord, succeeded: boolean): Notice | undefined {
  switch (Number(type)) {
    case RULE_TYPE.scene:
      return succeeded
        ? ['success', commonStrings.sceneRan(name)]
        : ['warning', commonStrings.sceneFailed(name)];
    case RULE_TYPE.security:
      return [
        'warning',
        security
          ? commonStrings.alarmRuleTriggered(getArmedPlaceName(name))
          : commonStrings.securityRuleTriggered(name),
      ];
    default:
      return undefined;
  }
}
