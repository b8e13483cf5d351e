import { type AirSetting, getIrDataCommand } from '@/devices';
import type { RemoteRecord } from '@/store/types';
import type { AreaSize } from '../KeyBlock';

export interface IrV2PadProps {
  device: RemoteRecord;
  size: AreaSize;
  /** Sends the frame of a pressed key. */
  onActiveIr?: (frame: string, stateAcIr?: AirSetting) => void;
  /** In an editor of scenes and rules: keeps the frame, and what it stands for. */
  onSelectButtonIr?: (pressed: { irCommand: string; irid?: string; arrIr?: AirSetting }) => void;
  /** In an editor: the setting that an air conditioner's keys start from. */
  first?: AirSetting;
}

/** What a press on a key with a code of its own does. Code sets lack some keys, which then do nothing. */
export const keyPress =
  ({ device: { irData }, onActiveIr, onSelectButtonIr }: IrV2PadProps) =>
  (irid: string): void => {
    const irCommand = getIrDataCommand(irData?.device_type, irData, irData?.ir_code?.[irid]);
    if (!irCommand) return;
    onSelectButtonIr?.({ irCommand, irid });
    onActiveIr?.(irCommand);
  };
