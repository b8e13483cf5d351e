import { connection } from '@/connection';
import { irApi } from '@/connection/commands/irApi';
import { type AirSetting, getDeviceName, IRV2_ALL_TYPE } from '@/devices';
import { getLatestRecord } from '@/store/edits/sentChanges';
import { useAppSelector, useAppStore } from '@/store/hooks';
import type { RootState } from '@/store/rootState';
import type { DeviceRecord } from '@/store/types';
import { RemoteScreen } from '../RemoteScreen';
import { IrV2Pad } from './IrV2Pad';

interface IrV2RemoteDetailProps {
  device: DeviceRecord;
  /** Called when the user goes back. By default the screen closes. */
  onBack?: () => void;
}

/** Remote whose codes come from the IR code library. */
export function IrV2RemoteDetail({ device, onBack }: IrV2RemoteDetailProps) {
  const store = useAppStore();
  /**
   * Returns the remote's record, including changes that the hub hasn't reported yet. Without these changes, the next
   * key of an air conditioner could start from an outdated setting.
   */
  const getLatestRemote = (state: RootState) => getLatestRecord(state, 'remotes', device.remoteid);
  const remote = useAppSelector(getLatestRemote);
  const onActiveIr = async (frame: string, stateAcIr?: AirSetting) => {
    const { success } = await irApi.activeV2(device.devid, frame);
    const isAir = device.irtype === IRV2_ALL_TYPE.IR_AC;
    // If the remote no longer exists, the request would create a new one.
    if (success && isAir && getLatestRemote(store.getState()))
      await connection.addOrEditRemote([{ remoteid: device.remoteid, stateAcIr }]);
  };
  return (
    <RemoteScreen title={getDeviceName(remote ?? device)} onBack={onBack}>
      {(size) => !!remote && <IrV2Pad device={remote} size={size} onActiveIr={onActiveIr} />}
    </RemoteScreen>
  );
}
