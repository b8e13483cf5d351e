/*
 * Turns a log entry of a rule into the title and the outcome that its row shows.
 */
import { RULE_TYPE } from '@/store/automations/ruleForm';
import type { RuleLogEntry } from '@/store/slices/pagedLog';
import { dashboardStrings } from '@/strings';

/** Returns a title like "Scene Good Morning". For a schedule it ends with the device's name. */
export function getRuleLogTitle({ data }: RuleLogEntry, deviceName?: string): string {
  const { rule, scene, schedule } = dashboardStrings;
  const kinds: Record<number, string> = { [RULE_TYPE.scene]: scene, [RULE_TYPE.schedule]: schedule };
  // Other types, and entries without data, use the general word for a rule.
  const kind = kinds[Number(data?.type)] ?? rule;
  // Missing parts are dropped, so an entry without data is titled just "Rule".
  return [kind, data?.name, deviceName && `(${deviceName})`].filter(Boolean).join(' ');
}

/**
 * Only 'post' looks at `is_created` and only 'status' at `status`. An unknown `cmd` gives an empty
 * outcome.
 */
export function getRuleLogAction({ cmd, is_created, status }: RuleLogEntry): string {
  const { created, updated, started, ran, failed, deleted } = dashboardStrings;
  switch (cmd) {
    case 'post':
      return is_created ? created : updated;
    case 'set':
      return started;
    case 'status':
      return Number(status) === 1 ? ran : failed;
    case 'delete':
      return deleted;
    default:
      return '';
  }
}
