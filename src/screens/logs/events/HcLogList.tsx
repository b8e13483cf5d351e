/*
 * Shows the connections of hubs in a paged list with day headings. The entries come from the store
 * through a selector, while refreshing and paging dispatch actions. Each entry becomes a card
 * whose text and colour depend on one flag.
 */
import { memo } from 'react';
import { getLogHc, loadMoreLogHc } from '@/store/actions/eventLogActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { logHcReselect } from '@/store/selectors/logSelectors';
import type { HubLogEntry } from '@/store/slices/pagedLog';
import { dashboardStrings } from '@/strings';
import { PagedLogList } from '@/ui/lists/PagedLogList';
import { LogDateTimelineHeader } from '@/ui/lists/Timeline';
import { common } from '@/ui/theme';
import { LogCard, LogTitle } from '../LogCard';

/** Log of when the home's hubs connected and disconnected. Not shown on any screen yet. */
export function HcLogList(_props: { tabLabel: string }) {
  const dispatch = useAppDispatch();
  return (
    <PagedLogList
      log={useAppSelector(logHcReselect)}
      keyOf={({ _id }) => String(_id)}
      renderDay={(date) => <LogDateTimelineHeader date={date} />}
      renderEntry={(entry) => <HcLogItem entry={entry} />}
      onRefresh={() => dispatch(getLogHc())}
      onNext={() => dispatch(loadMoreLogHc())}
    />
  );
}

const HcLogItem = memo(({ entry }: { entry: HubLogEntry }) => {
  // The title joins up to three parts, and filter(Boolean) drops a missing one without leaving a
  // double space. With `mac_hc` '02:01' and `connected` '1', the row reads "HC 02:01 connected".
  const { hc, actionHC, connected, disconnected } = dashboardStrings;
  // Number makes '1' and 1 equal. Any other value, also a missing one, counts as disconnected.
  const isConnected = Number(entry.connected) === 1;
  return (
    <LogCard time={entry.time}>
      <LogTitle
        title={[hc, entry.mac_hc, actionHC].filter(Boolean).join(' ')}
        status={isConnected ? connected : disconnected}
        color={isConnected ? common().COLOR_STATUS_LOGIN : common().COLOR_STATUS_LOGOUT}
      />
    </LogCard>
  );
});
