/*
 * Picks the pad that fits the remote's type and connects its keys to the IR blaster. After an air
 * conditioner key is learned, the blaster hook asks for its setting, and the answer goes back
 * through onDone, which saves the key.
 */
import { useState } from 'react';
import { getDeviceName, IR_TYPE } from '@/devices';
import { getOwnValue } from '@/devices/keyTable';
import { navigation } from '@/handles/navigation';
import { useBlockPressesOnClose } from '@/platform/input/useBlockPressesOnClose';
import { useAppSelector } from '@/store/hooks';
import { getRemoteDetail } from '@/store/selectors/deviceSelectors';
import type { DeviceRecord, IrPreset } from '@/store/types';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { RemoteScreen } from '../RemoteScreen';
import { IrAirPresetEditor } from './IrAirPresetEditor';
import { IrAirRemote } from './IrAirRemote';
import { IrFanRemote } from './IrFanRemote';
import { IrTvRemote } from './IrTvRemote';
import { useIrBlaster } from './useIrBlaster';

interface IrRemoteDetailProps {
  device: DeviceRecord;
  /** Closes the sheet in which the remote is shown. Undefined if the remote has a screen of its own. */
  onBack?: () => void;
}

const pads = {
  [IR_TYPE.REMOTE_TV]: IrTvRemote,
  [IR_TYPE.REMOTE_FAN]: IrFanRemote,
  [IR_TYPE.REMOTE_AIR]: IrAirRemote,
};

/** IR remote that learns its keys from the user's original remote. */
export function IrRemoteDetail({ device, onBack }: IrRemoteDetailProps) {
  // Undefined if the store has no such remote. The screen then keeps the title of the given device
  // but shows no keys.
  const detailRemote = useAppSelector((state) => getRemoteDetail(state, device));
  // Holds a function, so the setter below gets a wrapper: React would call a bare function as an
  // updater and store its result.
  const [onPresetDone, setOnPresetDone] = useState<(arrIr: IrPreset) => void>();
  // Otherwise a double tap on the editor's back arrow would also close the sheet.
  useBlockPressesOnClose(!!onPresetDone);
  // In a sheet the editor takes the place of the remote; otherwise it opens as a screen of its
  // own.
  const blaster = useIrBlaster(device, (onDone) => {
    if (onBack) setOnPresetDone(() => onDone);
    else navigation.open('irAirAddDetailCommand', { device, onDone });
  });

  // This return comes after all hooks, so the blaster and its pending requests live on while the
  // editor is shown. Going back drops the callback, and the learned key isn't saved.
  if (onPresetDone)
    return (
      <IrAirPresetEditor device={device} onDone={onPresetDone} onBack={() => setOnPresetDone(undefined)} />
    );
  const Pad = getOwnValue(pads, device.irtype);
  return (
    <RemoteScreen title={getDeviceName(detailRemote ?? device)} onBack={onBack}>
      {(size) =>
        !!detailRemote &&
        (Pad ? (
          <Pad
            device={detailRemote}
            size={size}
            onLearnCommand={blaster.learn}
            onRemoveCommand={blaster.remove}
            onActiveCommand={blaster.send}
          />
        ) : (
          <EmptyListMessage text={emptyStrings.keys} />
        ))
      }
    </RemoteScreen>
  );
}
