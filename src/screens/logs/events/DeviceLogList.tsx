/*
 * Connects the device log in the store to a paged list: a selector supplies the entries, and the
 * callbacks dispatch the actions that load the latest entries or further ones. Its rows are
 * DeviceLogRow components instead of the LogCard that the other logs use.
 */
import { getLogDevices, loadMoreLogDevices } from '@/store/actions/eventLogActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { logDevicesReselect } from '@/store/selectors/logSelectors';
import { DeviceLogRow } from '@/ui/lists/DeviceLogRow';
import { LogDateHeader } from '@/ui/lists/LogDateHeader';
import { PagedLogList } from '@/ui/lists/PagedLogList';

/** Log of the reports from the home's devices. */
export function DeviceLogList(_props: { tabLabel: string }) {
  const dispatch = useAppDispatch();
  return (
    <PagedLogList
      log={useAppSelector(logDevicesReselect)}
      keyOf={({ _id }) => String(_id)}
      renderDay={(date) => <LogDateHeader date={date} />}
      renderEntry={(entry) => <DeviceLogRow entry={entry} hasLocation />}
      onRefresh={() => dispatch(getLogDevices())}
      onNext={() => dispatch(loadMoreLogDevices())}
    />
  );
}
