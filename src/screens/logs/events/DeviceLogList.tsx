import { getLogDevices, loadMoreLogDevices } from '@/store/actions/eventLogActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { logDevicesReselect } from '@/store/selectors/logSelectors';
import { DayList } from '@/ui/lists/DayList';
import { DeviceEvent } from '@/ui/lists/DeviceEvent';
import { LogDateHeader } from '@/ui/lists/LogDateHeader';

/** Log of the reports from the home's devices. */
export function DeviceLogList(_props: { tabLabel: string }) {
  const dispatch = useAppDispatch();
  return (
    <DayList
      log={useAppSelector(logDevicesReselect)}
      keyOf={({ _id }) => String(_id)}
      renderDay={(date) => <LogDateHeader date={date} />}
      renderEntry={(entry) => <DeviceEvent entry={entry} hasPlace />}
      onRefresh={() => dispatch(getLogDevices())}
      onNext={() => dispatch(loadMoreLogDevices())}
    />
  );
}
