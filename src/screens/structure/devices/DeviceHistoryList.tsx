import { getDeviceName } from '@/devices';
import { getLogDevice, loadMoreLogDevice } from '@/store/actions/eventLogActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { logDeviceReselect } from '@/store/selectors/logSelectors';
import type { DeviceRecord } from '@/store/types';
import { dashboardStrings } from '@/strings';
import { EditorScreen } from '@/ui';
import { DeviceLogRow } from '@/ui/lists/DeviceLogRow';
import { LogDateHeader } from '@/ui/lists/LogDateHeader';
import { PagedLogList } from '@/ui/lists/PagedLogList';

/** The events that a device has reported, newest first. */
export function DeviceHistoryList({ device }: { device: DeviceRecord }) {
  const { devid } = device;
  const dispatch = useAppDispatch();
  const log = useAppSelector(logDeviceReselect);
  return (
    <EditorScreen title={getDeviceName(device)} tabLabel={dashboardStrings.deviceHistory} isList>
      <PagedLogList
        // The store has a single log for all devices. Until the first response, it holds the events of the previous
        // device.
        log={log.option.device_id === devid ? log : { ...log, data: [] }}
        keyOf={({ _id }) => String(_id)}
        renderDay={(date) => <LogDateHeader date={date} />}
        renderEntry={(entry) => <DeviceLogRow entry={entry} />}
        onRefresh={() => dispatch(getLogDevice({ devid }))}
        onNext={() => dispatch(loadMoreLogDevice({ devid }))}
      />
    </EditorScreen>
  );
}
