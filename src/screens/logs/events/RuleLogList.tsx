import { memo, useCallback } from 'react';
import { getDeviceName } from '@/devices';
import { navigation } from '@/handles/navigation';
import { getLogRule, loadMoreLogRule } from '@/store/actions/eventLogActions';
import { RULE_TYPE } from '@/store/automations/ruleForm';
import { useAppDispatch, useAppSelector, useAppStore } from '@/store/hooks';
import { getListFullDevice } from '@/store/selectors/deviceSelectors';
import { logRuleReselect } from '@/store/selectors/logSelectors';
import type { RuleLogEntry } from '@/store/slices/pagedLog';
import type { DeviceRecord } from '@/store/types';
import { PagedLogList } from '@/ui/lists/PagedLogList';
import { LogDateTimelineHeader } from '@/ui/lists/Timeline';
import { common } from '@/ui/theme';
import { LogCard, LogTitle } from '../LogCard';
import { getRuleLogAction, getRuleLogTitle } from './ruleLogTexts';

/** Log of what rules, scenes and schedules did, and of changes to them. A tap opens the rule. */
export function RuleLogList(_props: { tabLabel: string }) {
  const dispatch = useAppDispatch();
  const open = useOpenRule();
  return (
    <PagedLogList
      log={useAppSelector(logRuleReselect)}
      keyOf={({ _id }) => String(_id)}
      renderDay={(date) => <LogDateTimelineHeader date={date} />}
      renderEntry={(entry) => <RuleLogItem entry={entry} onPress={open} />}
      onRefresh={() => dispatch(getLogRule())}
      onNext={() => dispatch(loadMoreLogRule())}
    />
  );
}

interface RuleLogItemProps {
  entry: RuleLogEntry;
  onPress: (entry: RuleLogEntry) => void;
}

const RuleLogItem = memo(({ entry, onPress }: RuleLogItemProps) => {
  const output = Number(entry.data?.type) === RULE_TYPE.schedule ? entry.data?.out?.devices?.[0] : undefined;
  // Selects only the device's name. Otherwise every change in the home would re-render the row.
  const deviceName = useAppSelector((state) => {
    if (!output) return undefined;
    const device = getListFullDevice(state).find(({ devid }) => String(devid) === String(output.devid));
    return getDeviceName(device ?? (output as DeviceRecord));
  });
  return (
    <LogCard time={entry.time} onPress={() => onPress(entry)}>
      <LogTitle
        title={getRuleLogTitle(entry, deviceName)}
        status={getRuleLogAction(entry)}
        color={common().COLOR_STATUS_LOGIN}
      />
    </LogCard>
  );
});

/** Opens the current version of a rule, because saving the logged version would undo all later changes. */
function useOpenRule() {
  const store = useAppStore();
  return useCallback(
    ({ data }: RuleLogEntry) => {
      const { rules } = store.getState().homeConfig;
      const rule = data && rules.find(({ ruleid }) => String(ruleid) === String(data.ruleid));
      // The rule may have been deleted after the logged event. Alarm rules have no editor, because deleting one there
      // would disarm its devices without the PIN.
      if (!rule || rule.security) return;
      const type = Number(rule.type);
      if (type === RULE_TYPE.scene) navigation.open('sceneDetail', { scene: rule });
      else if (type === RULE_TYPE.schedule) navigation.open('addOrEditSchedule', { schedule: rule });
      else navigation.open('addOrEditRule', { rule });
    },
    [store],
  );
}
