import { connection } from '@/connection';
import { irApi } from '@/connection/commands/irApi';
import { type AirSetting, getDeviceName, IRV2_ALL_TYPE } from '@/devices';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { getRemoteDetail } from '@/store/selectors/deviceSelectors';
import type { DeviceRecord } from '@/store/types';
import { RemoteScreen } from '../RemoteScreen';
import { IrV2Pad } from './IrV2Pad';

interface IrV2RemoteDetailProps {
  device: DeviceRecord;
  /** In place of closing the screen. */
  onBack?: () => void;
}

/** A remote out of the library of codes. */
export function IrV2RemoteDetail({ device, onBack }: IrV2RemoteDetailProps) {
  const store = useAppStore();
  const newest = useAppSelector((state) => getRemoteDetail(state, device));
  const onActiveIr = async (frame: string, stateAcIr?: AirSetting) => {
    const { success } = await irApi.activeV2(device.devid, frame);
    const isAir = device.irtype === IRV2_ALL_TYPE.IR_AC;
    // A record of a remote that has gone meanwhile would make a new one.
    if (success && isAir && getRemoteDetail(store.getState(), device))
      await connection.addOrEditRemote([{ remoteid: device.remoteid, stateAcIr }]);
  };
  return (
    <RemoteScreen title={getDeviceName(newest ?? device)} onBack={onBack}>
      {(size) => !!newest && <IrV2Pad device={newest} size={size} onActiveIr={onActiveIr} />}
    </RemoteScreen>
  );
}
