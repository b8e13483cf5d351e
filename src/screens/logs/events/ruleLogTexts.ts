import type { RuleLogEntry } from '@/store/slices/pagedLog';
import { dashboardStrings } from '@/strings';

export const RULE_TYPE = { scene: 1, schedule: 3 } as const;

/** "Scene Good Morning had". A schedule names the device that it is for. */
export function titleOf({ data }: RuleLogEntry, deviceName?: string): string {
  const { rule, scene, schedule, actionRule } = dashboardStrings;
  const kinds: Record<number, string> = { [RULE_TYPE.scene]: scene, [RULE_TYPE.schedule]: schedule };
  const kind = kinds[Number(data?.type)] ?? rule;
  return [kind, deviceName, data?.name, actionRule].filter(Boolean).join(' ');
}

export function actionOf({ cmd, is_created, status }: RuleLogEntry): string {
  const { created, updated, active, successTitle, falseTitle } = dashboardStrings;
  switch (cmd) {
    case 'post':
      return is_created ? created : updated;
    case 'set':
      return active;
    case 'status':
      return `${active} ${Number(status) === 1 ? successTitle : falseTitle}`;
    case 'delete':
      return dashboardStrings.delete;
    default:
      return '';
  }
}
